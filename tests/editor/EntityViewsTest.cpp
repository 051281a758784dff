/*
 * Draws objects and lines of the editor into pictures and reads single pixels, to check that what
 * is seen, what the mouse hits and what a race draws agree. The fixture opens the editor in side
 * view and builds lines from a material and points. A picture is made by clearing the editor's
 * shared screen, drawing into it and copying it, so it holds just that one drawing. Zoom, scroll
 * and sort mode are shared by the whole editor, so they shape each later picture and hit test
 * until they are set again.
 */
#include <ranges>

#include "EditorPackage/view/RaceOrder.h"
#include "EditorPackage/widgets/EditorLayers.h"
#include "core/Numbers.h"
#include "editor/OpenEditor.h"
#include "objects/GameObjects.h"
#include "objects/PhysObj.h"
#include "platform/Image.h"

namespace {

class EntityViews : public OpenEditor {
protected:
    void SetUp() override {
        Game::UseSideView();
        Open();
        PhysEditor::ResetView();
    }

    // Sets just these two parameters. A line without an editor_layer is in the first layer and one
    // without a game_layer has the default order; tests that need more set it on the result.
    static EdLine MakeLine(const char* material, EdLine::Points points, const char* isSpline = "false") {
        EdLine line;
        line.points = std::move(points);
        line.objParameters.SetParam("line_material", material);
        line.objParameters.SetParam("line_spline", isSpline);
        return line;
    }

    // The screen is cleared before drawing, so a pixel other than 0 has been painted by this line.
    static bool PaintsAt(const char* material, EdLine::Points points, int x, int y) {
        return Picture(MakeLine(material, std::move(points)))->GetPixel(x, y) != 0;
    }

    static std::unique_ptr<Image> Picture(const EditableObjectBase& entity) {
        return PictureOf([&entity] { EdEntity::Render(entity); });
    }

    // The copy is needed because the next picture clears the same screen; tests that compare two
    // pictures keep both.
    static std::unique_ptr<Image> PictureOf(const std::function<void()>& draw) {
        PhysEditor::screenBD.Clear();
        draw();
        auto view = std::make_unique<Image>(Defs::displayarea_w, Defs::displayarea_h);
        view->Draw(PhysEditor::screenBD);
        return view;
    }
};

}  // namespace

TEST_F(EntityViews, FillLinesAsTheirMaterialSays) {
    // (200, 200) is the middle of the square. (100, 200) is on the edge from the last point back
    // to the first, which isn't among the points given.
    const EdLine::Points box{{100, 100}, {300, 100}, {300, 300}, {100, 300}};
    EXPECT_TRUE(PaintsAt("poly_collide_mud", box, 200, 200));
    EXPECT_FALSE(PaintsAt("poly_switch", box, 200, 200));
    EXPECT_TRUE(PaintsAt("poly_switch", box, 100, 200)) << "its closing edge";
    EXPECT_FALSE(PaintsAt("unheard_of", box, 100, 200));

    // The pixel is about 190 below the line. The same two points in the other order paint nothing
    // there, so the direction decides which side is ground.
    EXPECT_TRUE(PaintsAt("poly_surface_1", {{100, 200}, {300, 220}}, 200, 400)) << "ground below a surface";
    EXPECT_FALSE(PaintsAt("poly_surface_1", {{300, 220}, {100, 200}}, 200, 400)) << "unless it runs backward";

    // Index 0 is the layer of lines that name none, such as those of MakeLine.
    EditorLayers::ToggleVisibility(0);
    EXPECT_FALSE(PaintsAt("poly_collide_mud", box, 200, 200));
}

// Things ride also from the last point to the first.
TEST_F(EntityViews, ShowAndHitAPathOnItsEdgesAlone) {
    EdLineList& lines = PhysEditor::GetCurrentLevelLines();
    const EdLine wall = MakeLine("poly_collide_1", {{0, 0}, {600, 0}, {600, 600}, {0, 600}});
    const EdLine path = MakeLine("poly_path", {{100, 100}, {300, 100}, {300, 300}, {100, 300}});
    const EdLine curve = MakeLine("poly_path", path.points, "true");
    const EdLine lift = MakeLine("poly_path", {{100, 100}, {100, 300}});
    // The wall covers the whole area beneath the path, so a hit test that misses the path finds
    // the wall and not nothing.
    lines = {wall.Clone(), path.Clone()};
    struct Case {
        const EdLine& line;
        Point place;
        bool isOn;
    };
    // The curve bulges out between its points: it passes through (75, 200) and (91, 120), and
    // leaves the straight edge at (100, 200) empty. The lift has only two points, so its way back
    // is the same edge.
    for (const auto& [line, place, isOn] : {Case{path, {200, 100}, true},
                                            {path, {100, 200}, true},
                                            {path, {200, 200}, false},
                                            {curve, {75, 200}, true},
                                            {curve, {91, 120}, true},
                                            {curve, {100, 200}, false},
                                            {lift, {100, 200}, true}}) {
        lines[1] = line.Clone();
        EXPECT_EQ(Picture(line)->GetPixel(ToInt(place.x), ToInt(place.y)) != 0, isOn) << place.x;
        for (double zoom : {1.0, 0.1}) {
            PhysEditor::zoom = zoom;
            // isOn serves as the index: true is 1, the path, and false is 0, the wall. The place
            // is one screen pixel beside the edge, which is 1 unit at zoom 1 and 10 at zoom 0.1,
            // so the reach of a hit has to be measured on the screen.
            EXPECT_EQ(PhysEditor::HitTestLineArea(place.x + 1 / zoom, place.y), lines[isOn]) << place.x;
        }
        // The picture of the next case is read in world coordinates, which match the screen only
        // at zoom 1.
        PhysEditor::zoom = 1;
    }
}

TEST_F(EntityViews, KeepTheGroundsPictureInItsPlace) {
    // Reaches far beyond the view on both sides, so that no end of the line comes into sight at
    // the scrolls and zooms below.
    const EdLine line = MakeLine("poly_surface_1", {{-1000, 200}, {3000, 200}});
    // Taken at the view that SetUp has reset, where world and screen coordinates are equal. It is
    // the measure for the later pictures.
    const auto before = Picture(line);
    const auto shareOfEqualPixels = [&](Point scroll, double zoom) {
        PhysEditor::scrollX = scroll.x;
        PhysEditor::scrollY = scroll.y;
        PhysEditor::zoom = zoom;
        const auto after = Picture(line);
        int equal = 0, all = 0;
        for (int y = 180; y < 400; y += 4) {
            for (int x = 200; x < 500; x += 4, ++all) {
                // Follows a world point to its new place on the screen. With a scroll of (180,
                // 160) and a zoom of 2, the point (200, 180) is found at (40, 40). If the texture
                // stuck to the screen instead of the world, the colours would differ.
                const int atX = ToInt((x - scroll.x) * zoom), atY = ToInt((y - scroll.y) * zoom);
                equal += before->GetPixel(x, y) == after->GetPixel(atX, atY);
            }
        }
        return double(equal) / all;
    };
    EXPECT_GT(shareOfEqualPixels({137, 60}, 1), 0.95);
    EXPECT_GT(shareOfEqualPixels({-100, 60}, 1), 0.95);
    EXPECT_GT(shareOfEqualPixels({180, 160}, 2), 0.7) << "but for the edges of its colours";

    // The top byte of a pixel is its alpha. The line is at y = 200: just below it the ground is
    // solid, and 6 above it is not.
    const auto isOpaque = [&before](int x, int y) { return before->GetPixel(x, y) >> 24 == 0xff; };
    EXPECT_TRUE(isOpaque(300, 202)) << "grass";
    EXPECT_FALSE(isOpaque(300, 194)) << "where things stand on it";
}

TEST_F(EntityViews, ShowWhatAHelpTextSaysInItsColour) {
    const auto view = Picture(*Levels::CreateLevelObjInstanceAt(
        "helptext", 400, 200, 0, 1, "", "helptext_text=Lean back for the hill,helptext_color=00ff00"));
    int green = 0;
    // The mask keeps alpha, red, blue and the top bit of green. A pixel counts if it is opaque,
    // without red or blue, and has a green of at least 128, so darker shades at the letters' edges
    // count too. The columns begin 50 to the right of the text's place.
    for (int y = 170; y < 250; ++y)
        for (int x = 450; x < 550; ++x) green += (view->GetPixel(x, y) & 0xFFFF80FF) == 0xFF008000;
    EXPECT_GT(green, 100) << "well beside its badge";
}

TEST_F(EntityViews, AreDrawnInListOrderUnlessTheyAreToBeSorted) {
    EdObjList& objects = Levels::GetLevel(PhysEditor::currentLevel)->instances;
    objects.clear();
    // Both texts have the same letters in the same place, so the one drawn last covers the other.
    // In list order that is the red one; sorted by layer it is the green one in Hud.
    for (const char* params : {"helptext_text=MMMM,helptext_color=00ff00,game_layer=Hud",
                               "helptext_text=MMMM,helptext_color=ff0000,game_layer=Far_Background"})
        objects.emplace_back(Levels::CreateLevelObjInstanceAt("helptext", 400, 200, 0, 1, "", params));
    for (bool sorted : {false, true}) {
        PhysEditor::objectZSortMode = sorted;
        const auto view = PictureOf(PhysEditor::Editor_RenderObjects);
        int green = 0;
        // Looks only at the top bit of each colour, so blended pixels count by their stronger
        // colour. Up to 20 green pixels are allowed where red should cover them.
        for (int y = 170; y < 250; ++y)
            for (int x = 350; x < 550; ++x) green += (view->GetPixel(x, y) & 0xFF808080) == 0xFF008000;
        EXPECT_EQ(green > 20, sorted) << green << " green pixels";
    }
}

// Static things, which a race draws in batches, count as one where they follow each other.
TEST_F(EntityViews, LieInTheOrderInWhichARaceDrawsThem) {
    PhysEditor::RemoveEverything();
    Level& level = *PhysEditor::GetCurrentLevel();
    const char* layers[] = {"Scenery_Behind", "Collidables", "Hud"};
    const std::pair<const char*, std::string> things[] = {
        {"ramp_small", "fixed=true"},  {"deco_palm", ""}, {"deco_bush", ""},           {"deco_agave", ""},
        {"parked_van", "fixed=false"}, {"helptext", ""},  {"parked_van", "fixed=true"}};
    // The type changes with each thing and the layer after every ten: number 25 is a loose
    // parked_van in Hud. As 7 types and a cycle of 30 share no factor, every type comes to stand
    // in every layer. The number becomes the id, by which the two orders are compared.
    for (int i = 0; i < 620; ++i) {
        const auto& [type, params] = things[i % std::size(things)];
        const std::string layer = layers[i / 10 % std::size(layers)];
        level.instances.push_back(
            Levels::CreateLevelObjInstanceAt(type, i, 0, 0, 1, "", params + ",game_layer=" + layer));
        level.instances.back()->id = std::to_string(i);
    }
    for (const char* layer : layers) {
        EdLine line = MakeLine("poly_decor_walls", {{0, 0}, {9, 0}, {9, 9}});
        line.objParameters.SetParam("game_layer", layer);
        line.id = layer;
        level.lines.push_back(line.Clone());
    }

    using Names = std::vector<std::string>;
    const std::string batch = "batch";
    Names inEditor, inRace;
    // Sort puts what is in front first, while a race draws that last, so the list is walked from
    // its end.
    for (const EntityPtr& entity : RaceOrder::Sort(level.instances, level.lines) | std::views::reverse) {
        // Gives null for a line, which is then listed under its own id. An object without a
        // "fixed" parameter counts as static if its definition does, as only the value "false"
        // sets it loose.
        const auto obj = std::dynamic_pointer_cast<EdObj>(entity);
        const bool isStatic = obj && obj->GetDefinition()->staticGameObj &&
                              obj->objParameters.GetValueString("fixed") != "false";
        inEditor.push_back(isStatic ? batch : entity->id);
    }

    // The race is built from the level that the editor has just sorted, so both orders speak of
    // the same things.
    PhysEditor::CloseEditor();
    GameObjects::ClearAll();
    Game::BuildLevel();
    Game::MakeCombinedStaticsByTexturePage();
    // Each object notes its name instead of drawing. It is made visible and freed from clipping,
    // as one that is skipped would be missing from the order.
    for (const auto* pool : {&GameObjects::objs, &GameObjects::staticObjs}) {
        for (const auto& go : *pool) {
            go->visible = true;
            go->NeverClip();
            // go is itself a reference, so the function refers to the element in the pool and not
            // to the loop's variable. The pools must not change between here and Render.
            go->renderFunction = [&] {
                if (go->isStaticObject)
                    inRace.push_back(batch);
                else if (!go->id.empty())  // rivals have none
                    inRace.push_back(go->id);
            };
        }
    }
    GameObjects::Render();
    // Joins neighbours of the same name. The ids differ, so only runs of static things shrink to
    // one, however many batches the race has made of them.
    for (Names* names : {&inEditor, &inRace}) names->erase(std::ranges::unique(*names).begin(), names->end());
    EXPECT_EQ(inEditor, inRace);
    // Two lists that are nearly empty would also be equal, so this makes sure that the race has
    // drawn enough.
    EXPECT_GT(inRace.size(), 300u);
}

TEST_F(EntityViews, ArePickedWhereTheyLieInFront) {
    Level& level = *PhysEditor::GetCurrentLevel();
    // inFront is the index of the one to be picked, for the objects and for the lines alike. The
    // layer decides first; within the same layer it is the earlier one in the list.
    struct {
        const char *first, *second;
        size_t inFront;
    } cases[] = {{"Collidables", "Scenery_Behind", 0},
                 {"Scenery_Behind", "Collidables", 1},
                 {"Collidables", "Collidables", 0}};
    for (const auto& [first, second, inFront] : cases) {
        SCOPED_TRACE(std::string(first) + " " + second);
        PhysEditor::RemoveEverything();
        for (const char* layer : {first, second}) {
            const std::string params = std::string("game_layer=") + layer;
            level.instances.emplace_back(
                Levels::CreateLevelObjInstanceAt("Cone", 300, 300, 0, 1, "", params));
            EdLine wall = MakeLine("poly_decor_walls", {{100, 100}, {200, 100}, {200, 200}, {100, 200}});
            wall.objParameters.SetParam("game_layer", layer);
            level.lines.push_back(wall.Clone());
        }
        EXPECT_EQ(PhysEditor::HitTestPhysObjGraphics(300, 300), level.instances[inFront]);
        EXPECT_EQ(PhysEditor::HitTestLineArea(150, 150), level.lines[inFront]);
    }
    // The line is at y = 50, well above the point tested at y = 150, which is only hit because the
    // ground fills what is below it.
    EdLine ground = MakeLine("poly_surface_1", {{0, 50}, {400, 50}});
    ground.objParameters.SetParam("game_layer", "Player");
    level.lines.push_back(ground.Clone());
    EXPECT_EQ(PhysEditor::HitTestLineArea(150, 150), level.lines.back()) << "its earth hides the walls";

    for (const char* material : {"poly_path", "poly_switch"}) {
        // These lines name no game_layer and still have to come first in the order, before the
        // ground and the walls. Each is removed again, so the second material meets the same
        // level.
        level.lines.push_back(MakeLine(material, {{150, 100}, {150, 200}, {160, 200}}).Clone());
        EXPECT_EQ(RaceOrder::Sort(level.instances, level.lines).front(), level.lines.back()) << "seen in it";
        level.lines.pop_back();
    }
}

TEST_F(EntityViews, HitJointsAtTheirAnchorsAndAlongTheirLinks) {
    Level& level = *Levels::GetLevel(PhysEditor::currentLevel);
    level.instances.emplace_back(Levels::CreateLevelObjInstanceAt("Cone", 0, 100, 0, 1))->id = "a";
    level.instances.emplace_back(Levels::CreateLevelObjInstanceAt("Cone", 100, 100, 0, 1))->id = "b";
    struct Case {
        EdJoint::Type type;
        const char* secondEnd;
        int x, y;
        bool hit;
    };
    // "a" is at (0, 100) and "b" at (100, 100); the joint's anchors are at (0, 0) and (100, 0). An
    // anchor is hit at (5, 5), about 7 away, but not at 10, and a link at 2 but not at 3. (50, 50)
    // is on the way from the anchor to "b" and so needs "b" to be named. A switch is hit only
    // along the link between two objects: without the second, not even the place of "a" counts.
    for (const Case& c : {Case{EdJoint::Type_Rev, "", 5, 5, true},
                          {EdJoint::Type_Rev, "", 10, 0, false},
                          {EdJoint::Type_Rev, "", 2, 50, true},
                          {EdJoint::Type_Rev, "", 50, 50, false},
                          {EdJoint::Type_Rev, "b", 50, 50, true},
                          {EdJoint::Type_Distance, "", 50, 2, true},
                          {EdJoint::Type_Distance, "", 50, 3, false},
                          {EdJoint::Type_Distance, "", 105, 5, true},
                          {EdJoint::Type_Switch, "b", 50, 100, true},
                          {EdJoint::Type_Switch, "", 0, 100, false},
                          {EdJoint::Type_LogicLink, "b", 50, 100, true}}) {
        EdJoint joint;
        joint.SetType(c.type);
        joint.obj0Name = "a";
        joint.obj1Name = c.secondEnd;
        joint.dist_pos1 = {100, 0};
        EXPECT_EQ(EdEntity::HitTest(joint, c.x, c.y), c.hit)
            << joint.GetEditorHoverName() << " at " << c.x << ", " << c.y;
    }
}
