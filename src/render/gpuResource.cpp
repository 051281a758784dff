/*
 * Each resource puts itself at the head of the list when constructed and takes itself out when
 * destroyed.
 */
#include "render/gpuResource.h"

gpuResource::gpuResource() : next(newest) {
    if (next) next->previous = this;
    newest = this;
}

gpuResource::~gpuResource() {
    (previous ? previous->next : newest) = next;
    if (next) next->previous = previous;
}

void gpuResource::ForgetAll() {
    for (gpuResource* resource = newest; resource; resource = resource->next) resource->Forget();
}
