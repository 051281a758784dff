// A small side-view level from XML text, played by the game's own ticks, without a window and without pages.
//
//     Start(Floor(300) + Obj("box", "a", 100, 280));
//     Tick(60);
//     EXPECT_NEAR(Get("a").ypos, 280, 1);
//
// It knows the game's object definitions, those that a test adds with Define, and these two:
// "box" is 40 x 40, "ball" has a radius of 10. Both are solid, meet sensors, and have no behaviour.
#pragma once
#include <gtest/gtest.h>

#include <string>

#include "MissionPackage/Missions.h"
#include "RecordedGpu.h"
#include "TemporaryFolder.h"
#include "core/ExternalData.h"
#include "core/ObjectParameters.h"
#include "core/PointMath.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "game/Stats.h"
#include "level/GameLayers.h"
#include "level/Levels.h"
#include "level/PolyDefs.h"
#include "level/PolyMaterials.h"
#include "modes2d/bike/definitions/BikeDefs.h"
#include "objects/Camera.h"
#include "objects/GameObjects.h"
#include "objects/PhysObjs.h"
#include "objects/particles/Particles.h"
#include "physics/PhysicsBase.h"
#include "physics/SurfaceParameters.h"
#include "platform/Files.h"
#include "render/TextPackage/BitmapFonts.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/Preparing.h"
#include "render/TexturePackage/TexturePages.h"
#include "shell/Game.h"

class SideScene : public testing::Test {
protected:
    using Text = std::string;

    SideScene() {
        Files::SetHomeFolder(home.path);
        Config::UseSideView();
        ExternalData::Load([] {});
        Vars::InitOnce([] {});
        PolyMaterials::InitOnce();
        ObjectParameters::InitOnce();
        PolyDefs::InitOnce();
        GameLayers::InitOnce();
        SurfaceParameters::InitOnce();
        BikeDefs::InitOnce();
        Game::LoadPhysMaterials();
        PhysObjs::objectDefs.InitFromXml(ExternalData::xml);
        Particles::InitOnce(Defs::maxParticles);
        GameObjects::InitOnce(Defs::maxGameObjects);
        Missions::InitOnce();
        Stats::InitOnce();
        Game::ResetEverything();
        Define(Body("box", Box(40, 40)) + Body("ball", Circle(10)));
    }

    // Pieces of definitions. `meets` holds the attributes `col` and `sensor`.
    static constexpr const char* solid = R"(col="1,15" sensor="2,13")";
    static constexpr const char* sensor = R"(col="0,0" sensor="4,2")";

    static Text Box(double width, double height, const Text& material = "heavy", const Text& meets = solid) {
        const Text x = NumberToText(width / 2), y = NumberToText(height / 2);
        return Poly("-" + x + ",-" + y + "," + x + ",-" + y + "," + x + "," + y + ",-" + x + "," + y,
                    material, meets);
    }
    static Text Poly(const Text& vertices, const Text& material = "heavy", const Text& meets = solid) {
        return "<shape type=\"poly\" " + meets + Attr("material", material) + Attr("vertices", vertices) +
               "/>";
    }
    static Text Circle(double radius, const Text& material = "heavy", const Text& meets = solid) {
        return "<shape type=\"circle\" " + meets + Attr("material", material) + Attr("radius", radius) + "/>";
    }
    // A definition with one body, and one without. Each has the sprite of its own name, and `more` children.
    static Text Body(const Text& name, const Text& shapes, const Text& initFunction = "",
                     const Text& more = "") {
        return Plain(name, initFunction, "<body>" + shapes + "</body>" + more);
    }
    static Text Plain(const Text& name, const Text& initFunction = "", const Text& more = "") {
        return "<physobj" + Attr("name", name) + Attr("initfunction", initFunction) +
               "><graphic frame=\"1\"" + Attr("clip", name) + "/>" + more + "</physobj>";
    }

    // Takes `physobj` elements. They come before those of the same name.
    static void Define(const Text& definitions) {
        PhysObjs added;
        added.InitFromXml(XmlDocument("<data>" + definitions + "</data>"));
        PhysObjs::objectDefs.list.insert(PhysObjs::objectDefs.list.begin(), added.list.begin(),
                                         added.list.end());
    }

    // Pieces of levels. An object has the parameters of its definition, and its own.
    static Text Obj(const Text& type, const Text& id, double x, double y, const Text& params = "",
                    double rot = 0) {
        return "<objgroup><obj" + Attr("type", type) + Attr("id", id) + Attr("x", x) + Attr("y", y) +
               Attr("rot", rot) + Attr("params", params) + "/></objgroup>";
    }
    static Text Line(const Text& material, const Text& points, const Text& id = "", const Text& params = "") {
        return "<line" + Attr("id", id) + Attr("params", "line_material=" + material + "," + params) +
               "><points" + Attr("a", points) + "/></line>";
    }
    // Solid from x -1000 to 9000, with the id "floor".
    static Text Floor(double y, const Text& material = "poly_collide_1") {
        const Text top = NumberToText(y), bottom = NumberToText(y + 100);
        return Line(material, "-1000," + top + ",9000," + top + ",9000," + bottom + ",-1000," + bottom,
                    "floor");
    }
    // A pivot lies at `at`; a distance joint goes from there to `to`. An empty end is the world.
    static Text Joint(const Text& type, const Text& end0, const Text& end1, Point at = {}, Point to = {},
                      const Text& params = "", const Text& id = "") {
        return "<joints><joint" + Attr("type", type) + Attr("id", id) + Attr("objid0", end0) +
               Attr("objid1", end1) + Attr("x", at.x) + Attr("y", at.y) + Attr("x0", at.x) +
               Attr("y0", at.y) + Attr("x1", to.x) + Attr("y1", to.y) + Attr("params", params) +
               "/></joints>";
    }

    // Takes the children of a `level` element.
    static void Start(const Text& contents) {
        const XmlDocument document("<level id=\"1\">" + contents + "</level>");
        ASSERT_EQ(document.Problem(), "");
        GameObjects::ClearAll();
        Levels::list.clear();
        Levels::list.emplace_back(std::make_unique<Level>())->FromXML(document.Root());
        Levels::currentIndex = 0;
        Restart();
    }
    static void Restart() {
        Game::camera.Reset();
        Game::BuildLevel();
        Game::InitBackground();
        Game::MakeCombinedStaticsByTexturePage();
        GameVars::InitForLevel_PostObjects();
        Game::gameState = Game::gameState_Play;
        Game::pause = false;
        Game::InitLevelState(Game::levelState_LevelStart);
    }

    static void Tick(int ticks = 1) {
        for (int i = 0; i < ticks; ++i) Game::UpdateGameplay();
    }

    static GameObj& Get(const Text& id) {
        GameObj* go = GameObjects::GetGameObjById(id);
        if (!go) throw std::runtime_error("no object has the id " + id);
        return *go;
    }
    static Point Place(const Text& id) { return {Get(id).xpos, Get(id).ypos}; }
    static size_t CountBodies() { return PhysicsBase::GetPhysicsSpace()->GetBodies().size(); }

    // The game's sprites and font, for tests that need their frames or draw them. Call it before Start.
    static void LoadArt() {
        BitmapFonts::InitOnce();
        Preparing::Modify({});
        for (const PreparingObject& entry : Preparing::GetPreparingList())
            Preparing::DoPreparingObject(entry);
        TexturePages::Create();
        TexturePages::LoadGraphicObjectsForPreparing();
    }

    // The corners of all triangles of one picture, in the order of drawing.
    template <class Draw = void (*)()>
    std::vector<GpuVertex> Drawn(Draw draw = Game::RenderSideView) {
        gpu::StartRender();
        gpu::SetCurrentShader("colormul");
        draw();
        gpu::EndRender();
        std::vector<GpuVertex> corners;
        for (const auto& call : device->draws)
            corners.insert(corners.end(), call.corners.begin(), call.corners.end());
        return corners;
    }

    // What is reported to developers meanwhile.
    template <class Action>
    static Text Reports(Action action) {
        Utils::printsMessages = true;
        testing::internal::CaptureStderr();
        action();
        Utils::printsMessages = false;
        return testing::internal::GetCapturedStderr();
    }

    RecordedGpu device;

private:
    static Text Attr(const Text& name, const Text& value) { return " " + name + "=\"" + value + "\""; }
    static Text Attr(const Text& name, double value) { return Attr(name, NumberToText(value)); }

    TemporaryFolder home;
};

// The two points lie within this distance of each other.
#define EXPECT_AT(point, wantedX, wantedY, tolerance)                             \
    EXPECT_LE(Length((point)-Point{double(wantedX), double(wantedY)}), tolerance) \
        << "at " << (point).x << ", " << (point).y
