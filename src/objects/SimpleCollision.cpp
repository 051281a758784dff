#include "objects/SimpleCollision.h"

#include "core/Utils.h"
#include "core/XmlHelper.h"

void SimpleCollision::FromXML(const XmlElement& element) {
    type = XmlHelper::GetAttrString(element.Attribute("type"));
    const auto corners = element.Attribute("points"), box = element.Attribute("rectangle");
    if (!corners && !box) return;
    const std::vector<std::string> texts = Utils::Split(corners ? *corners : *box);
    double numbers[4] = {};
    for (size_t i = 0; i < 4 && i < texts.size(); ++i) numbers[i] = TextToNumber(texts[i]);
    const auto [a, b, c, d] = numbers;
    rect = corners ? Rectangle{a, b, c - a + 1, d - b + 1} : Rectangle{a, b, c, d};
}

Rectangle SimpleCollision::GetScaledRect(double factor, bool mirror) const {
    Rectangle scaled{rect.x * factor, rect.y * factor, rect.width * factor, rect.height * factor};
    if (mirror) scaled.x = -scaled.Right();
    return scaled;
}
