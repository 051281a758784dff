// Reads XML texts. Elements are light handles into their document and must not outlive it.
#pragma once
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace tinyxml2 {
class XMLDocument;
class XMLElement;
}  // namespace tinyxml2

class XmlElement {
public:
    XmlElement() = default;
    explicit XmlElement(const tinyxml2::XMLElement* node) : element(node) {}

    // False for an element that isn't there; all readers below then give nothing.
    explicit operator bool() const { return element != nullptr; }

    std::string_view Name() const;
    int Line() const;

    // Nothing when the element has no such attribute; an empty one gives an empty text.
    std::optional<std::string_view> Attribute(const char* name) const;
    std::vector<std::pair<std::string_view, std::string_view>> Attributes() const;

    // The direct children, in document order; all of them when no name is given.
    std::vector<XmlElement> Children(const char* name = nullptr) const;
    XmlElement FirstChild(const char* name = nullptr) const;

    // What stands between the children, with its lines.
    std::vector<std::pair<std::string_view, int>> Texts() const;

private:
    friend class XmlDocument;
    const tinyxml2::XMLElement* element = nullptr;
};

class XmlDocument {
public:
    XmlDocument();  // without a root
    explicit XmlDocument(std::string_view text);
    ~XmlDocument();
    XmlDocument(XmlDocument&&) noexcept;
    XmlDocument& operator=(XmlDocument&&) noexcept;

    XmlElement Root() const;

    // Changes one of its own elements. What was read of that attribute before is no longer valid.
    void SetAttribute(const XmlElement& element, const std::string& name, const std::string& value);

    // What is wrong with the text and in which line; empty and 0 when nothing is.
    std::string Problem() const;
    int ProblemLine() const;

private:
    std::unique_ptr<tinyxml2::XMLDocument> document;
};
