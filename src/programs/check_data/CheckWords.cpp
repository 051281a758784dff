#include <algorithm>

#include "core/Utils.h"
#include "programs/check_data/Checks.h"

namespace {

constexpr std::string_view truth = "true false";

// The game takes any other word for one of these, and what was meant is dead. An empty one is the usual.
constexpr struct {
    std::string_view element, attributes, words;
} choices[] = {
    {"physobj", "inlibrary hasphysics alwaysactive staticobj snaptofloor", truth},
    {"physobj", "editorrender", "null RenderHelpText RenderHelpTextWithMarker"},
    {"body", "fixed", truth},
    {"shape", "shiftcom", truth},
    {"shape", "type", "poly circle"},
    {"obj", "xflip", truth},
    {"block", "active", truth},
    {"joint", "type", "rev dist prism switch logic weld"},
    {"billboard", "usexflip iswall", truth},
    {"polymat", "fixed", truth},
    {"polymat", "inittype", "poly surface ceiling path nophysics"},
    {"polymat", "edtype", "poly outline path"},
    {"polymat", "editorrender", "RenderEditor_Surface"},
    {"component", "type", "normal text inputtext dragbox"},
    {"component", "autotype",
     "moregames sponsorlogo facebook twitter download mobilegames_ios mobilegames_android mobilegames_amazon "
     "mobilegames_all disclaimer highscore submitscore"},
    {"instance", "transonType", "none inplace top right bottom left"},
    {"instance", "transonFunc", "InitAppear InitTeletype"},
    {"posmarker", "type", "relative absolute"},
};

void CheckElement(const DataSet& data, const XmlElement& element) {
    for (const auto& [name, attributes, words] : choices) {
        if (element.Name() != name) continue;
        const std::vector<std::string> allowed = Utils::Split(words, ' ');
        for (const std::string& attribute : Utils::Split(attributes, ' ')) {
            const std::string value(element.Attribute(attribute.c_str()).value_or(""));
            if (!value.empty() && std::ranges::find(allowed, value) == allowed.end())
                data.Complain(element,
                              attribute + "=\"" + value + "\" must be one of: " + std::string(words));
        }
    }
    for (const XmlElement& child : element.Children()) CheckElement(data, child);
}

}  // namespace

void CheckWords(const DataSet& data) {
    CheckElement(data, data.GetRoot());
}
