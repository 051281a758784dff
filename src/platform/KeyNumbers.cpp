#include "platform/KeyNumbers.h"

#include <SDL.h>

namespace {

struct NamedKey {
    SDL_Keycode key;
    int number;
};

// Letters and digits follow by rule. The first row of a number is the one that scripts press.
constexpr NamedKey namedKeys[] = {
    {SDLK_BACKSPACE, 8},      {SDLK_TAB, 9},         {SDLK_RETURN, 13},       {SDLK_KP_ENTER, 13},
    {SDLK_LSHIFT, 16},        {SDLK_RSHIFT, 16},     {SDLK_LCTRL, 17},        {SDLK_RCTRL, 17},
    {SDLK_RALT, 18},          {SDLK_LALT, 18},       {SDLK_CAPSLOCK, 20},     {SDLK_AC_BACK, 22},
    {SDLK_ESCAPE, 27},        {SDLK_SPACE, 32},      {SDLK_PAGEUP, 33},       {SDLK_PAGEDOWN, 34},
    {SDLK_END, 35},           {SDLK_HOME, 36},       {SDLK_LEFT, 37},         {SDLK_UP, 38},
    {SDLK_RIGHT, 39},         {SDLK_DOWN, 40},       {SDLK_INSERT, 45},       {SDLK_DELETE, 46},
    {SDLK_KP_0, 96},          {SDLK_KP_1, 97},       {SDLK_KP_2, 98},         {SDLK_KP_3, 99},
    {SDLK_KP_4, 100},         {SDLK_KP_5, 101},      {SDLK_KP_6, 102},        {SDLK_KP_7, 103},
    {SDLK_KP_8, 104},         {SDLK_KP_9, 105},      {SDLK_KP_MULTIPLY, 106}, {SDLK_KP_PLUS, 107},
    {SDLK_KP_MINUS, 109},     {SDLK_KP_PERIOD, 110}, {SDLK_KP_DIVIDE, 111},   {SDLK_F1, 112},
    {SDLK_F2, 113},           {SDLK_F3, 114},        {SDLK_F4, 115},          {SDLK_F5, 116},
    {SDLK_F6, 117},           {SDLK_F7, 118},        {SDLK_F8, 119},          {SDLK_F9, 120},
    {SDLK_F10, 121},          {SDLK_F11, 122},       {SDLK_F12, 123},         {SDLK_SEMICOLON, 186},
    {SDLK_EQUALS, 187},       {SDLK_COMMA, 188},     {SDLK_MINUS, 189},       {SDLK_PERIOD, 190},
    {SDLK_SLASH, 191},        {SDLK_BACKQUOTE, 192}, {SDLK_LEFTBRACKET, 219}, {SDLK_BACKSLASH, 220},
    {SDLK_RIGHTBRACKET, 221}, {SDLK_QUOTE, 222},     {SDLK_HASH, 222},        {SDLK_PLUS, 187},
};

// Where an American keyboard has its signs.
constexpr struct SignPlace {
    SDL_Scancode place;
    int number;
} signPlaces[] = {
    {SDL_SCANCODE_GRAVE, 192},       {SDL_SCANCODE_MINUS, 189},        {SDL_SCANCODE_EQUALS, 187},
    {SDL_SCANCODE_LEFTBRACKET, 219}, {SDL_SCANCODE_RIGHTBRACKET, 221}, {SDL_SCANCODE_BACKSLASH, 220},
    {SDL_SCANCODE_SEMICOLON, 186},   {SDL_SCANCODE_APOSTROPHE, 222},   {SDL_SCANCODE_COMMA, 188},
    {SDL_SCANCODE_PERIOD, 190},      {SDL_SCANCODE_SLASH, 191},
};

int GetNumber(int key) {
    if (key >= SDLK_a && key <= SDLK_z) return 'A' + (key - SDLK_a);
    if (key >= SDLK_0 && key <= SDLK_9) return '0' + (key - SDLK_0);
    for (const NamedKey& named : namedKeys)
        if (named.key == key) return named.number;
    return 0;
}

const SignPlace* FindSign(int number, const KeyNumbers::Layout& layout) {
    for (const SignPlace& sign : signPlaces)
        if (GetNumber(layout(sign.place)) == number) return &sign;
    return nullptr;
}

// A sign that has gone to the place of another leaves it its own: where + stands in the place of ], ] is
// where an American keyboard has =.
int GetNumberByPlace(int number, const KeyNumbers::Layout& layout) {
    const SignPlace* other = FindSign(number, layout);
    if (!other) return number;
    return FindSign(other->number, layout) ? 0 : other->number;
}

}  // namespace

int KeyNumbers::Get(int place, const Layout& layout) {
    if (const int number = GetNumber(layout(place))) return number;
    if (place >= SDL_SCANCODE_A && place <= SDL_SCANCODE_Z) return 'A' + (place - SDL_SCANCODE_A);
    if (place >= SDL_SCANCODE_1 && place <= SDL_SCANCODE_0) return '0' + (place - SDL_SCANCODE_1 + 1) % 10;
    for (const SignPlace& sign : signPlaces)
        if (sign.place == place) return GetNumberByPlace(sign.number, layout);
    return 0;
}

int KeyNumbers::GetKey(int number) {
    if (number >= 'A' && number <= 'Z') return SDLK_a + (number - 'A');
    if (number >= '0' && number <= '9') return SDLK_0 + (number - '0');
    for (const NamedKey& named : namedKeys)
        if (named.number == number) return named.key;
    return SDLK_UNKNOWN;
}
