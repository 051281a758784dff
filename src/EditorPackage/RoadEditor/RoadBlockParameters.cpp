/*
 * Registers the settings of road blocks as object parameters. The rows stand in a local table, and
 * a loop hands them over one by one. The block classes later pick theirs by name with
 * objParameters.Add, so a name has to be spelled the same here and in their constructors.
 */
#include "EditorPackage/RoadEditor/RoadBlockParameters.h"
#include "EditorPackage/RoadEditor/RoadData.h"
#include "core/ObjectParameters.h"
#include "road_racing/AICarPackage/AICarManager.h"

namespace {

// Defaults are text, even those of numbers. An empty text is a default of its own and not the same
// as none: label_text starts out empty, while wall_side has no default and so starts as "both".
struct Parameter {
    const char *name, *type;
    std::optional<std::string> defaultValue;  // none: the first of the values
    std::string values = "";
};

}  // namespace

void RoadBlockParameters::InitEditorObjectParameters() {
    // Fetched once, because wall_type and edge_type offer the same choices.
    const std::string edges = RoadData::GetEdgeSegmentListString();
    // The table is built anew on each call, and the names of edges, surfaces, billboard groups and
    // car groups are taken over at that moment. What joins those catalogues afterwards is not
    // among the choices, so they have to be filled before.
    const Parameter parameters[] = {
        {"label_text", "text", ""},
        {"solidedge_side", "list", "none", "none,both,left,right"},
        {"wall_side", "list", {}, "both,left,right"},
        {"wall_type", "list", {}, edges},
        {"wall_height", "number", "0"},
        {"splineheight_type", "list", "catmull", "catmull,straight,bspline"},
        {"splineheight_scale", "number", "200"},
        {"splineheight_data", "string", ""},
        {"weather_type", "list", "none", "none,rain,snow,tunnel,wind,spray_left,spray_right,roaddebris"},
        {"weather_strength", "number", "1"},
        {"hill_absheight", "number", "0"},
        {"hill_absheight1", "number", "0"},
        {"hill_absblend", "number", "0.2"},
        {"hill_angle", "number", "0"},
        {"ai_max", "number", "0"},
        {"ai_group", "list", {}, AICarManager::GetGroupListString()},
        {"ai_density", "number", "0"},
        {"ai_xpos", "number", "0"},
        {"rotation_r0", "number", "0"},
        {"rotation_r1", "number", "0"},
        {"bend_curve", "number", "0"},
        {"bend_inout_dist", "number", "300"},
        {"bb_side", "list", {}, "none,both,left,centre,right,alternate"},
        {"bb_zmaxmod", "number", "50"},
        {"bb_randomxflip", "list", "false", "false,true"},
        {"bb_grouporder", "list", "random", "random,sequential"},
        {"bb_scalemode", "list", "normal", "normal,incremental"},
        {"bb_freq", "number", "0"},
        {"bb_zoffset", "number", "0"},
        {"bb_scale", "number", "1"},
        {"bb_scalerand", "number", "0"},
        {"bb_zrand", "number", "0"},
        {"bb_x0", "number", "0"},
        {"bb_x1", "number", "0"},
        {"bb_y0", "number", "0"},
        {"bb_y1", "number", "0"},
        {"bb_absy", "list", "false", "false,true"},
        {"bb_type", "billboardlist", {}, RoadData::GetBillboardGroupListString()},
        {"edge_side", "list", {}, "both,left,right"},
        {"edge_type", "list", {}, edges},
        {"surface_type", "list", {}, RoadData::GetRoadSurfaceListString()},
        {"width_width", "number", "1000"},
        {"width_changeDist", "number", "100"},
        {"levelinfo_background", "number", "1"},
        {"levelinfo_bendmultiplier", "number", "1"},
        {"levelinfo_aimodifier", "number", "0"},
        {"level_time_1", "number", "0"},
        {"level_time_2", "number", "0"},
    };
    for (const Parameter& parameter : parameters)
        ObjectParameters::AddParam(parameter.name, parameter.type, parameter.defaultValue, parameter.values);
}
