#include "core/Services.h"

#include <map>
#include <optional>
#include <utility>

#include "core/DataFiles.h"
#include "core/XmlHelper.h"
#include "platform/Environment.h"

namespace {

std::map<std::string, std::string, std::less<>> givenSettings;

std::optional<std::string> Read(std::string_view name) {
    const XmlDocument document = DataFiles::GetXML("Services.xml");
    for (const XmlElement& row : document.Root().Children()) {
        if (row.Attribute("name") != name) continue;
        const std::string fromOutside =
            GetVariable(XmlHelper::GetAttrString(row.Attribute("environment")).c_str());
        return fromOutside.empty() ? XmlHelper::GetAttrString(row.Attribute("value")) : fromOutside;
    }
    return std::nullopt;
}

}  // namespace

std::string Services::Get(std::string_view name) {
    const auto other = givenSettings.find(name);
    return other != givenSettings.end() ? other->second : Read(name).value_or("");
}

std::string Services::GetPage(std::string_view name, std::string_view path) {
    const std::string address = Get(name);
    if (address.empty()) return "";
    return address + (address.ends_with('/') ? "" : "/") + std::string(path);
}

bool Services::Override(const std::string& name, std::string value) {
    if (!Read(name)) return false;
    givenSettings[name] = std::move(value);
    return true;
}
