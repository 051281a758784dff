#include "EditorPackage/widgets/EditorLayers.h"
#include "editor/OpenEditor.h"
#include "platform/Image.h"

namespace {

class EntityViews : public OpenEditor {
protected:
    void SetUp() override {
        Game::UseSideView();
        Open();
        PhysEditor::ResetView();
    }

    static bool PaintsAt(const char* material, EdLine::Points points, int x, int y) {
        EdLine line;
        line.points = std::move(points);
        line.objParameters.SetParam("line_material", material);
        PhysEditor::screenBD.Clear();
        EdEntity::Render(line);
        Image view(Defs::displayarea_w, Defs::displayarea_h);
        view.Draw(PhysEditor::screenBD);
        return view.GetPixel(x, y) != 0;
    }
};

}  // namespace

TEST_F(EntityViews, FillLinesAsTheirMaterialSays) {
    const EdLine::Points box{{100, 100}, {300, 100}, {300, 300}, {100, 300}};
    EXPECT_TRUE(PaintsAt("poly_collide_mud", box, 200, 200));
    EXPECT_FALSE(PaintsAt("poly_switch", box, 200, 200));
    EXPECT_TRUE(PaintsAt("poly_switch", box, 100, 200)) << "its closing edge";
    EXPECT_FALSE(PaintsAt("unheard_of", box, 100, 200));

    EXPECT_TRUE(PaintsAt("poly_surface_1", {{100, 200}, {300, 220}}, 200, 400)) << "ground below a surface";
    EXPECT_FALSE(PaintsAt("poly_surface_1", {{300, 220}, {100, 200}}, 200, 400)) << "unless it runs backward";

    EditorLayers::ToggleVisibility(0);
    EXPECT_FALSE(PaintsAt("poly_collide_mud", box, 200, 200));
}
