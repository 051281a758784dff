#include "platform/Xml.h"

#include <tinyxml2.h>

std::string_view XmlElement::Name() const {
    return element ? element->Name() : "";
}

int XmlElement::Line() const {
    return element ? element->GetLineNum() : 0;
}

std::optional<std::string_view> XmlElement::Attribute(const char* name) const {
    const char* value = element ? element->Attribute(name) : nullptr;
    if (!value) return std::nullopt;
    return value;
}

std::vector<std::pair<std::string_view, std::string_view>> XmlElement::Attributes() const {
    std::vector<std::pair<std::string_view, std::string_view>> all;
    for (const auto* a = element ? element->FirstAttribute() : nullptr; a; a = a->Next())
        all.emplace_back(a->Name(), a->Value());
    return all;
}

std::vector<XmlElement> XmlElement::Children(const char* name) const {
    std::vector<XmlElement> children;
    for (const auto* c = element ? element->FirstChildElement(name) : nullptr; c;
         c = c->NextSiblingElement(name))
        children.emplace_back(c);
    return children;
}

std::vector<std::pair<std::string_view, int>> XmlElement::Texts() const {
    std::vector<std::pair<std::string_view, int>> texts;
    for (auto child = element ? element->FirstChild() : nullptr; child; child = child->NextSibling())
        if (child->ToText()) texts.emplace_back(child->Value(), child->GetLineNum());
    return texts;
}

XmlElement XmlElement::FirstChild(const char* name) const {
    return XmlElement(element ? element->FirstChildElement(name) : nullptr);
}

XmlDocument::XmlDocument() : document(std::make_unique<tinyxml2::XMLDocument>()) {}

XmlDocument::XmlDocument(std::string_view text) : XmlDocument() {
    document->Parse(text.data(), text.size());
}

XmlDocument::~XmlDocument() = default;
XmlDocument::XmlDocument(XmlDocument&&) noexcept = default;
XmlDocument& XmlDocument::operator=(XmlDocument&&) noexcept = default;

XmlElement XmlDocument::Root() const {
    return XmlElement(document->RootElement());
}

void XmlDocument::SetAttribute(const XmlElement& element, const std::string& name, const std::string& value) {
    // Handles only read; the document owns the element.
    if (element)
        const_cast<tinyxml2::XMLElement*>(element.element)->SetAttribute(name.c_str(), value.c_str());
}

std::string XmlDocument::Problem() const {
    return document->Error() ? document->ErrorStr() : "";
}

int XmlDocument::ProblemLine() const {
    return document->ErrorLineNum();
}
