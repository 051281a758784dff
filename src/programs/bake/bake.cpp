// The art build of the road game.
#include "programs/bake/Baking.h"

int main(int argc, char** argv) {
    return Bake(argc, argv);
}
