#include "render/TexturePackage/TexturePages.h"

#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/TexturePageIncludes.h"

void TexturePages::InitOnce() {
    pages.clear();
}

void TexturePages::Create() {
    for (int i = 0; i < TexturePageIncludes::GetNumPages(); ++i) {
        pages.push_back(std::make_unique<TexturePage>(i, 0, 0));
        pages.back()->CreateFromInclude(TexturePageIncludes::GetCTF_ByteArray(i));
    }
}

void TexturePages::LoadGraphicObjectsForPreparing() {
    GraphicObjects::Load(TexturePageIncludes::GetText("GraphicObjectsLayout.xml"));
    GraphicObjects::LoadLabels(TexturePageIncludes::GetText("FrameLabels.xml"));
}
