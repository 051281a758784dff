#include "programs/pilot/KeyNames.h"

#include <cctype>

#include "core/Numbers.h"
#include "shell/KeyReader.h"

namespace {

constexpr struct {
    const char* name;
    int number;
} keyNames[] = {
    {"LEFT", KeyReader::KEY_LEFT},
    {"RIGHT", KeyReader::KEY_RIGHT},
    {"UP", KeyReader::KEY_UP},
    {"DOWN", KeyReader::KEY_DOWN},
    {"SPACE", KeyReader::KEY_SPACE},
    {"ENTER", KeyReader::KEY_ENTER},
    {"ESCAPE", KeyReader::KEY_ESCAPE},
    {"TAB", KeyReader::KEY_TAB},
    {"SHIFT", KeyReader::KEY_SHIFT},
    {"CONTROL", KeyReader::KEY_CONTROL},
    {"BACKSPACE", KeyReader::KEY_BACKSPACE},
    {"DELETE", KeyReader::KEY_DELETE},
    {"INSERT", KeyReader::KEY_INSERT},
    {"HOME", KeyReader::KEY_HOME},
    {"END", KeyReader::KEY_END},
    {"PAGEUP", KeyReader::KEY_PAGEUP},
    {"PAGEDOWN", KeyReader::KEY_PAGEDOWN},
    {"EQUALS", KeyReader::KEY_EQUALS},
    {"MINUS", KeyReader::KEY_MINUS},
    {"[", KeyReader::KEY_LEFTSQUAREBRACKET},
    {"]", KeyReader::KEY_RIGHTSQUAREBRACKET},
};

}  // namespace

int KeyNumber(const std::string& name) {
    if (name.size() == 1 && std::isalnum(static_cast<unsigned char>(name[0]))) return name[0];
    for (const auto& key : keyNames)
        if (name == key.name) return key.number;
    if (name.starts_with("F")) return KeyReader::KEY_F1 - 1 + TextToInt(name.substr(1));
    if (name.starts_with("NUM")) return KeyReader::KEY_NUM_0 + TextToInt(name.substr(3));
    return TextToInt(name);
}
