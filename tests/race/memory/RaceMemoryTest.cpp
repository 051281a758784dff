// A race asks for memory only when something new comes onto the road.
#include <cstdlib>
#include <new>

#include "UIPackage/UIX.h"
#include "race/TestRace.h"

namespace {

int allocations = 0;

}  // namespace

void* operator new(size_t size) {
    ++allocations;
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}

void* operator new(size_t size, const std::nothrow_t&) noexcept {
    ++allocations;
    return std::malloc(size);
}

void operator delete(void* memory) noexcept {
    std::free(memory);
}

void operator delete(void* memory, size_t) noexcept {
    std::free(memory);
}

TEST_F(Race, ATickAllocatesNothing) {
    UIX::InitOnce();
    MakeLevel(
        {.more = Hill() + Block("bend", 0, 10000, "bend_curve=100") + Object("obj_pickup_turbo", 900, 1500)});
    Game::StartLevel();
    Stage::keyDown.Send(KeyReader::KEY_UP);
    Tick(9 * 60);
    GameObj& bike = PutBike(-950, 1300, 2);
    GameObjects::AddObj(0, 0, bike.zpos + 150).InitAIVehicle(AICarManager::GetCarTypeByName("car"));
    for (size_t i = 0; i + 1 < Game_Tollander::racerList.size(); ++i)
        Rival(int(i)).zpos = 3000 + 100 * double(i);
    Tick();

    const int before = allocations;
    Tick(120);
    EXPECT_EQ(allocations, before);
    Game::StopLevel();
}
