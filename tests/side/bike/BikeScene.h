// A side-view scene with the player's bike standing on a floor at y 300, the countdown over, and keys.
#pragma once
#include "modes2d/bike/SidePlayer.h"
#include "platform/Stage.h"
#include "shell/KeyReader.h"
#include "side/SideScene.h"

class BikeScene : public SideScene {
protected:
    static constexpr int up = KeyReader::KEY_UP, down = KeyReader::KEY_DOWN, left = KeyReader::KEY_LEFT,
                         right = KeyReader::KEY_RIGHT, jump = KeyReader::KEY_X;

    BikeScene() {
        KeyReader::InitOnce();
        Define(Body("boostbomb", Circle(5, "light", R"(col="0,0" sensor="0,0")")));
    }

    static void StartRiding(const Text& more = "") {
        Start(Floor(300) + Obj("player_marker", "marker", 0, 265) + more);
        Levels::GetCurrent()->available = true;  // cash counts once for each level that is open
        Tick(60);
        GameVars::canStart = true;
    }

    static void Tick(int ticks = 1) {
        for (int i = 0; i < ticks; ++i) {
            KeyReader::UpdateOncePerFrame();
            Game::UpdateGameplay();
        }
    }
    static void Hold(int key) { Stage::keyDown.Send(key); }
    static void Release(int key) { Stage::keyUp.Send(key); }
    // For one tick.
    static void Tap(int key) {
        Hold(key);
        Tick();
        Release(key);
    }

    static SidePlayer& Player() { return *SidePlayer::Find(); }
    static GameObj& Bike() { return *GameVars::playerGO; }
    static Point Velocity() { return Bike().GetBodyLinearVelocity(0); }

    // Moves and turns all of it, aerial and wheels too.
    static void Move(Point by, double turn = 0) {
        const Point centre = Bike().GetBody().GetPosition();
        for (GameObj* go : GameObjects::GetGameObjListByFlag("colFlag_isPhysObj")) {
            if (!SidePlayer::Of(go) && go->physobj->name != "aerial_piece") continue;
            RigidBody& body = go->GetBody();
            body.SetPose(centre + by + Rotated(body.GetPosition() - centre, turn), body.GetAngle() + turn);
        }
    }

    static int CountOfDefinition(const Text& name) {
        int count = 0;
        GameObjects::ForEachActive([&](GameObj& go) { count += go.physobj && go.physobj->name == name; });
        return count;
    }
};
