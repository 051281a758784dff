/*
 * Searches a rule's frame list for the number of a frame.
 */
#include "render/TexturePackage/PreparingModifier.h"

#include <algorithm>

bool PreparingModifier::TakesFrame(int number) const {
    return frameList.empty() || std::ranges::find(frameList, number) != frameList.end();
}
