#include "platform/web/Json.h"

#include <nlohmann/json.hpp>

namespace {

const nlohmann::json& Of(const std::shared_ptr<const void>& value) {
    static const nlohmann::json nothing;
    return value ? *static_cast<const nlohmann::json*>(value.get()) : nothing;
}

}  // namespace

std::optional<Json> Json::Parse(const std::string& text) {
    Json document;
    document.value = std::make_shared<nlohmann::json>(nlohmann::json::parse(text, nullptr, false));
    if (Of(document.value).is_discarded()) return std::nullopt;
    return document;
}

bool Json::IsList() const {
    return Of(value).is_array();
}

int Json::Length() const {
    return IsList() ? int(Of(value).size()) : 0;
}

Json Json::Item(int index) const {
    Json item;
    if (index >= 0 && index < Length()) item.value = {value, &Of(value)[size_t(index)]};
    return item;
}

Json Json::Member(const std::string& name) const {
    Json member;
    if (Of(value).contains(name)) member.value = {value, &Of(value)[name]};
    return member;
}

std::optional<double> Json::Number() const {
    if (!Of(value).is_number()) return std::nullopt;
    return Of(value).get<double>();
}

std::optional<std::string> Json::Text() const {
    if (!Of(value).is_string()) return std::nullopt;
    return Of(value).get<std::string>();
}
