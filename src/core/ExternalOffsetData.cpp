#include "core/ExternalOffsetData.h"

#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "platform/Xml.h"

ExternalOffsetData ExternalOffsetData::FromXml(const XmlElement& item) {
    ExternalOffsetData data;
    data.clipName = XmlHelper::GetAttrString(item.Attribute("clipname"));
    data.clipFrame = XmlHelper::GetAttrInt(item.Attribute("clipframe"));
    data.xoff = XmlHelper::GetAttrInt(item.Attribute("xoff"));
    data.yoff = XmlHelper::GetAttrInt(item.Attribute("yoff"));
    const auto numbers = Utils::Split(XmlHelper::GetAttrString(item.Attribute("markers"), "0,0"));
    for (size_t i = 0; i + 1 < numbers.size(); i += 2)  // a last one without a partner is no point
        data.offsets.push_back({TextToNumber(numbers[i]), TextToNumber(numbers[i + 1])});
    return data;
}
