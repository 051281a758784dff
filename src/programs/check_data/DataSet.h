// One data file under check. Each complaint names the file, the line and the value, and makes the build fail.
//
// The Need functions complain about what isn't as it must be and return what is there. The Allow functions do
// so only where there is something: the game has a usual value for what is left out.
#pragma once
#include <set>
#include <string>
#include <vector>

#include "platform/Xml.h"

class DataSet {
public:
    using Names = std::set<std::string, std::less<>>;

    // Complains when there is no such file.
    explicit DataSet(const std::string& name);

    // The rules of core/rules/, by which the game reads it. Afterwards its numbers are within their ranges.
    void ApplyRules();

    bool IsWhole() const { return document.Problem().empty() && document.Root(); }

    // Where the data files lie.
    inline static std::string folder;

    const std::string& GetPath() const { return path; }

    // True for a set that only the side-view game has.
    bool IsSideViewSet() const { return path.starts_with(folder + "/2d/"); }

    XmlElement GetRoot() const { return document.Root(); }

    // The elements of that name directly below the root.
    std::vector<XmlElement> Rows(const char* element) const { return document.Root().Children(element); }

    // Those within the element named `list`.
    std::vector<XmlElement> Rows(const char* list, const char* element) const;
    Names GetNames(const char* list, const char* element) const;

    // The rows' names. Each may stand only once, which the others check.
    Names GetNames(const char* element) const;
    Names NeedNames(const char* element) const { return NeedNames(Rows(element)); }
    Names NeedNames(const std::vector<XmlElement>& rows) const;

    std::string NeedText(const XmlElement& row, const char* attribute) const;
    double NeedNumber(const XmlElement& row, const char* attribute) const;
    std::vector<double> NeedNumbers(const XmlElement& row, const char* attribute, size_t count) const;
    void AllowNumbers(const XmlElement& row, const char* attribute, size_t count = 1) const;

    // The value must be one of the names; `kind` tells what they are.
    void NeedOneOf(const XmlElement& row, const char* attribute, const Names& names, const char* kind) const;
    void AllowOneOf(const XmlElement& row, const char* attribute, const Names& names, const char* kind) const;

    void Complain(const XmlElement& where, const std::string& what) const {
        Complain(path, where.Line(), what);
    }
    // About something that isn't there at all.
    void Complain(const std::string& what) const { Complain(document.Root(), what); }
    // The same complaint is heard once.
    static void Complain(const std::string& file, int line, const std::string& what);
    inline static int complaints = 0;

private:
    std::string fileName, path;
    XmlDocument document;
};
