#include "platform/PlainFont.h"

#include "platform/EmbeddedFiles.h"

const Font& PlainFont() {
    static const Font font(EmbeddedPlainFont().front().bytes);
    return font;
}
