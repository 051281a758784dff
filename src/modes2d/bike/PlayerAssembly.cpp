// How the player's bike is put together, and the markers at which that happens.
#include "core/PointMath.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "level/EdJoint.h"
#include "level/Levels.h"
#include "modes2d/bike/PlayerWheel.h"
#include "modes2d/bike/PosMarker.h"
#include "modes2d/bike/SidePlayer.h"
#include "modes2d/bike/definitions/BikeDefs.h"
#include "objects/GameObjects.h"
#include "objects/InitFunctions.h"
#include "physics/Obj3D.h"
#include "physics/PhysicsBase.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

// The wheel's play along its guide, and the length of the spring, in level units.
constexpr double suspensionTravel = 10, springLength = 30;

GameObj* AddPiece(const std::string& definitionName, Point at, double scale) {
    GameObj* piece = PhysicsBase::AddPhysObjAt(definitionName, at.x, at.y, 0, scale);
    // Joints find their objects by id, so a piece needs one of its own before MakeJoint sees it.
    if (piece) piece->id = Levels::GetCurrent()->CreateNewUniqueID();
    return piece;
}

EdJoint MakeJoint(EdJoint::Type type, const GameObj& first, const GameObj& second,
                  const std::string& parameters = "") {
    EdJoint joint;
    joint.type = type;
    joint.obj0Name = first.id;
    joint.obj1Name = second.id;
    if (!parameters.empty()) joint.objParameters.CreateAllFromString(parameters);
    return joint;
}

// Lets the wheel slide along one line through the mount, from 0 to suspensionTravel. The guide
// only sets the path; the force comes from AddSpring.
void AddGuide(const GameObj& frame, const GameObj& wheel, Point mount, double degrees) {
    EdJoint guide = MakeJoint(EdJoint::Type_Line, frame, wheel);
    guide.line_pos0 = mount;
    guide.line_pos1 = {wheel.xpos, wheel.ypos};
    guide.line_angDegrees = degrees;
    guide.line_min = 0;
    guide.line_max = suspensionTravel;
    PhysicsBase::AddJoint_Engine(guide);
}

void AddSpring(const GameObj& frame, const GameObj& wheel, Point mount, double frequency) {
    EdJoint spring = MakeJoint(EdJoint::Type_Distance, frame, wheel,
                               "dist_limit=10,dist_soft=true,dist_soft_frequency=" + NumberToText(frequency));
    // The upper end sits springLength above the mount, as y grows downwards. A wheel at its mount
    // is thus exactly springLength away, and the spring starts at rest.
    spring.dist_pos0 = mount - Point{0, springLength};
    spring.dist_pos1 = {wheel.xpos, wheel.ypos};
    spring.dist_min = spring.dist_max = springLength;
    PhysicsBase::AddJoint_Engine(spring);
}

// Replaces a marker with the player's bike: frameIndex 3 would create "car3" at the marker's place
// and depth. The marker is switched off even when there is no bike.
void InitPlayerMarker(GameObj& marker) {
    GameVars::startX = marker.xpos;
    if (const BikeDef* bike = BikeDefs::GetPlayerBike()) {
        GameObj* player =
            PhysicsBase::AddPhysObjAt("car" + std::to_string(bike->frameIndex), marker.xpos, marker.ypos);
        if (player) player->zpos = player->oldzpos = marker.zpos;
    } else {
        Utils::traceerror("there is no bike to ride");
    }
    marker.active = false;
}

}  // namespace

SidePlayer* SidePlayer::Find() {
    return Of(GameVars::playerGO);
}

SidePlayer* SidePlayer::Of(const GameObj* object) {
    // A wheel stands for the bike it belongs to. Its parent may be null, which the next line turns
    // into nullptr.
    if (object && object->kind.Find<PlayerWheel>()) object = object->parentObj;
    return object ? object->kind.Find<SidePlayer>() : nullptr;
}

void SidePlayer::InitPlayer2dSidescroller(GameObj& object) {
    // Leaves before anything is attached to the object, as InitPlayerBikeDef uses the bike without
    // checking for one.
    if (BikeDefs::list.empty()) return Utils::traceerror("there is no bike to ride");
    SidePlayer& player = object.kind.Add<SidePlayer>();
    player.go = &object;
    player.InitTestPlayerUpsideDown();
    player.stunts.Reset();
    Obj3D::Add3DRenderObj(object);
    GameVars::AddRacerToList(&object);
    object.name = "player";
    object.frameVel = 0;
    object.scale = 1;
    object.oldDir = object.dir;
    // The joints made in InitPlayerBikeDef name the frame by this id, so it can't stay empty.
    if (object.id.empty()) object.GetUniqueId();

    // The handlers hold a reference to the player stored in the object's kind, so they are valid
    // only as long as it stays there.
    object.onHitFunction = object.onHitPersistFunction = [&player](GameObj*) { player.OnHitPlayer(); };
    object.updateFunction = [&player] { player.UpdatePlayer(); };
    object.renderFunction = [&player] { player.RenderPlayer(); };

    GameVars::playerGO = &object;  // the wheels find it there
    player.InitPlayerBikeDef();

    player.playerRecording.levelID = Levels::GetCurrent()->id;
    // Needs the bikeDef that InitPlayerBikeDef has just set.
    player.playerRecording.bike_id = player.bikeDef->index;
    player.AddRecordAction(PlayerRecordAction::ACTION_BODYOFFSET, ToInt(object.phys_bodyOffset.x),
                           ToInt(object.phys_bodyOffset.y), 0);
    InitPosMarker(GameObjects::AddObj(object.xpos, object.ypos, object.zpos - 100));
}

// Builds the bike around the existing frame, and can do so again: joints and old pieces go first,
// then wheels, suspension and aerial are made anew.
void SidePlayer::InitPlayerBikeDef() {
    ExitPlayerBikeDef();
    bikeDef = BikeDefs::GetPlayerBike();
    go->dobj = GraphicObjects::GetDisplayObjByName(bikeDef->GetBodySpriteName());
    go->frame = bikeDef->specialStunt;
    // The exchange empties the member list before the first removal, so the loop runs over a list
    // of its own and no removed wheel is left in the member.
    for (GameObj* wheel : std::exchange(bikeWheels, {})) wheel->RemoveObjectWithBodies();
    for (GameObj* piece : std::exchange(aerialPieces, {})) piece->RemoveObjectWithBodies();

    // Offsets in the bike's definition count from here, not from the object's position, which is
    // shifted by the body offset.
    const Point origin = Point{go->xpos, go->ypos} - go->phys_bodyOffset;
    AddWheel(0, origin);
    AddWheel(1, origin);
    // AddSuspension indexes both wheels directly, so it mustn't run when one failed to appear.
    if (HasBothWheels()) AddSuspension(origin);
    AddAerial(origin);
}

void SidePlayer::ExitPlayerBikeDef() {
    go->RemovePhysObjJoints();
}

// Objects follow their bodies, so those are what has to move.
void SidePlayer::MoveTo(Point place) const {
    // Taken once, before anything moves, and applied to all pieces, which keeps their arrangement
    // and the joints unstrained. From (100, 50) to (300, 40) each piece goes by (200, -10).
    const Point way = place - Point{go->xpos, go->ypos};
    std::vector<GameObj*> pieces{go};
    for (const auto& more : {bikeWheels, aerialPieces}) pieces.insert(pieces.end(), more.begin(), more.end());
    for (GameObj* piece : pieces)
        piece->SetBodyXForm_Immediate_Dynamic(0, piece->xpos + way.x, piece->ypos + way.y, piece->dir);
}

void SidePlayer::AddWheel(int wheelIndex, Point origin) {
    const BikeDef::Wheel wanted = bikeDef->GetWheel(wheelIndex);
    // The frame's scale applies to both the offset and the wheel's size, so a scaled bike keeps
    // its proportions.
    GameObj* wheel = AddPiece("bikeWheel_" + std::to_string(wanted.index),
                              origin + Point{wanted.x, wanted.y} * go->scale, wanted.scale * go->scale);
    if (!wheel) return;
    wheel->dobj = GraphicObjects::GetDisplayObjByName(BikeDef::GetWheelSpriteName(wanted.index));
    // wheelIndex is the wheel's place on the bike, 0 or 1, while wanted.index picks the kind of
    // wheel and its sprite.
    if (PlayerWheel* own = wheel->kind.Find<PlayerWheel>()) own->wheelIndex = wheelIndex;
}

// Needs both entries of bikeWheels; the caller checks that. Each wheel gets a guide and a spring
// at the same mount.
void SidePlayer::AddSuspension(Point origin) {
    constexpr double upward = 180;
    const BikeDef& bike = *bikeDef;
    const Point rear = origin + Point{bike.wheel0_x, bike.wheel0_y} * go->scale;
    const Point front = origin + Point{bike.wheel1_x, bike.wheel1_y} * go->scale;
    // The rear angle is added and the front one subtracted, so equal angles lean opposite ways: 20
    // for both gives 200 and 160 degrees.
    AddGuide(*go, *bikeWheels[0], rear, upward + bike.susp0_ang);
    AddGuide(*go, *bikeWheels[1], front, upward - bike.susp1_ang);
    AddSpring(*go, *bikeWheels[0], rear, bike.susp0_freq);
    AddSpring(*go, *bikeWheels[1], front, bike.susp1_freq);
}

// A plain rod, and on it one with something at its top.
void SidePlayer::AddAerial(Point origin) {
    constexpr double pieceLength = 34, pivotBelow = 16;
    constexpr int toppers = 16;
    Point at = origin + GameVars::GetAerialPos(bikeDef->index);
    const GameObj* below = go;
    // Two rounds: frame 0 is the rod, then a random frame is the topper. Each piece is joined to
    // the one before, the first to the bike itself.
    for (int frame : {0, Utils::RandBetweenInt(1, toppers)}) {
        GameObj* piece = AddPiece("aerial_piece", at, 1);
        // Without a rod there is nothing to carry the topper; what has been built so far stays.
        if (!piece) return;
        piece->frame = frame;
        aerialPieces.push_back(piece);

        // Each joint allows 3 degrees either way against the piece below, so the topper can lean
        // up to 6 against the bike.
        EdJoint pivot = MakeJoint(
            EdJoint::Type_Rev, *below, *piece,
            "collide_joined=false,rev_enablelimit=true,rev_lowerangle=-3,rev_upperangle=3,rev_soft=false");
        // The pivot lies near the foot of the piece. The second piece sits 34 higher, so its pivot
        // is 18 above the rod's position.
        pivot.rev_pos = at + Point{0, pivotBelow};
        PhysicsBase::AddJoint_Engine(pivot);
        below = piece;
        at.y -= pieceLength;
    }
}

const InitFunctions playerFunctions{
    {"InitPlayer2dSidescroller", SidePlayer::InitPlayer2dSidescroller},
    {"InitPlayerMarkerSingle", InitPlayerMarker},
    {"InitPlayerMarker0", InitPlayerMarker},
    {"InitPlayerMarker1", InitPlayerMarker},
    {"InitPlayerMarker2", InitPlayerMarker},
    {"InitPlayerMarker3", InitPlayerMarker},
    {"InitPlayerMarker4", InitPlayerMarker},
    {"InitPlayerMarker5", InitPlayerMarker},
    {"InitPlayerMarker6", InitPlayerMarker},
    {"InitPlayerMarker7", InitPlayerMarker},
    {"InitPlayerMarker8", InitPlayerMarker},
};
