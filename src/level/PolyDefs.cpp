/*
 * Registers the parameters of lines and polygons with ObjectParameters and fills the two lists
 * that a new one starts from. The default material is the first in PolyMaterials, so those must be
 * loaded before.
 */
#include "level/PolyDefs.h"

#include "core/ObjectParameters.h"
#include "level/PolyMaterials.h"

void PolyDefs::InitOnce() {
    const std::string materials = PolyMaterials::GetMaterialNameList();
    // Without a comma find gives npos, and substr then takes the whole text: a single name, or
    // nothing.
    const std::string firstMaterial = materials.substr(0, materials.find(','));

    ObjectParameters::AddParam("line_material", "materiallist", firstMaterial, materials);
    ObjectParameters::AddParamBool("line_spline", false);
    ObjectParameters::AddParamNumber("surface_depth", 20);
    ObjectParameters::AddParamNumber("surface_random", 20);
    ObjectParameters::AddParamNumber("poly_tex_rotation", 0, true, true, 0, 360, 10);
    ObjectParameters::AddParamNumber("poly_tex_scale", 1);

    // Emptied first, so that a second call doesn't double the entries. Both lists grow in the same
    // loop, which keeps names and values at matching places.
    instanceParams.clear();
    instanceParamsDefaults.clear();
    for (const auto& [name, value] : {std::pair<std::string, std::string>{"editor_layer", "1"},
                                      {"game_layer", "Centre"},
                                      {"line_material", firstMaterial},
                                      {"line_spline", "false"},
                                      {"surface_depth", "40"},  // new ones are deeper than the registry says
                                      {"surface_random", "20"},
                                      {"poly_tex_rotation", "0"},
                                      {"poly_tex_scale", "1"}}) {
        instanceParams.push_back(name);
        instanceParamsDefaults.push_back(value);
    }
}
