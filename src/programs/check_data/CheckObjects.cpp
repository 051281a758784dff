#include "objects/GameObj.h"
#include "programs/check_data/Checks.h"

namespace {

void CheckInitFunctions(const DataSet& data, const XmlElement& row) {
    for (const char* attribute : {"initfunction", "initfunction2"}) {
        const std::string name(row.Attribute(attribute).value_or(""));
        if (!name.empty() && !GameObj::HasInitFunction(name))
            data.Complain(row, "there is no init function \"" + name + "\" for objects");
    }
}

void CheckParameters(const DataSet& data, const XmlElement& row) {
    for (const XmlElement& parameter : row.Children("parameter")) {
        const std::string value(parameter.Attribute("def").value_or(""));
        CheckSetting(data, parameter, data.NeedText(parameter, "name"), value);
        if (value.find_first_of(",=") != std::string::npos)  // a placed one has it among its settings
            data.Complain(parameter, "def can't hold a comma or an equals sign: " + value);
    }
}

}  // namespace

void CheckCollision(const DataSet& data, const XmlElement& collision) {
    data.NeedNumbers(collision, collision.Attribute("points") ? "points" : "rectangle", 4);
    SimpleCollision box;
    box.FromXML(collision);
    if (box.rect.width <= 0 || box.rect.height <= 0)
        data.Complain(collision, "it has no area: points are the upper left corner and the lower right one");
}

void CheckObjects(const DataSet& data) {
    data.NeedNames("physobj");
    for (const XmlElement& row : data.Rows("physobj")) {
        CheckInitFunctions(data, row);
        CheckParameters(data, row);
        if (!row.FirstChild("graphic")) data.Complain(row, "it has no graphic");
        for (const XmlElement& graphic : row.Children("graphic")) {
            NeedSprite(data, graphic);
            data.NeedNumber(graphic, "frame");
            data.AllowNumbers(graphic, "pos", 2);
        }
        for (const XmlElement& collision : row.Children("collision")) CheckCollision(data, collision);
    }
}
