// Liberation Sans, for tools: it has Arial's measures and can be read at 10 pixels. Only programs that ask
// for it carry its 400 kB, so the game's own clips use the typefaces of art/Brushes.h.
#pragma once
#include "platform/Font.h"

const Font& PlainFont();
