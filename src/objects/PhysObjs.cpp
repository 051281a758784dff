/*
 * Builds the list of object definitions from a document, finds definitions by name or index and
 * writes them out again. Reading first registers the parameters with their defaults, then lets
 * each definition read its element and set its own parameters. Lookups go through the list from
 * the front, so its order decides between equal names.
 */
#include "objects/PhysObjs.h"

#include <algorithm>

#include "core/ObjectParameters.h"
#include "platform/Xml.h"

PhysObjs PhysObjs::objectDefs;

void PhysObjs::InitFromXml(const XmlDocument& document) {
    ObjectParameters::AddParam("po_name", "", "default");
    ObjectParameters::AddParam("po_libclass", "", "generic");
    ObjectParameters::AddParamBool("po_hasphysics", true);
    ObjectParameters::AddParamBool("po_staticobj", false);
    for (const char* text :
         {"po_initfunction", "po_initfunctionparams", "po_snaptofloor", "po_takesurfaceang", "po_material",
          "po_col", "po_sensor", "po_graphic", "po_graphicframe"})
        ObjectParameters::AddParam(text, "", "");

    list.clear();
    for (const XmlElement& element : document.Root().Children("physobj")) {
        PhysObj& definition = *list.emplace_back(std::make_shared<PhysObj>());
        definition.FromXml(element);
        definition.SetObjParameters();
    }
}

std::string PhysObjs::ToXML() const {
    std::string text = "<data>\n";
    for (const auto& definition : list) text += definition->ToXML() + "\n";
    return text + "</data>\n";
}

PhysObj* PhysObjs::FindByName(std::string_view name) const {
    const auto found = std::ranges::find(list, name, &PhysObj::name);
    return found == list.end() ? nullptr : found->get();
}

// A result of 0 means either the first definition or no match; FindByName tells the two apart.
int PhysObjs::FindIndexByName(std::string_view name) const {
    const auto found = std::ranges::find(list, name, &PhysObj::name);
    return found == list.end() ? 0 : int(found - list.begin());
}

void PhysObjs::Remove(const PhysObj* definition) {
    const auto found = std::ranges::find(list, definition, &std::shared_ptr<PhysObj>::get);
    if (found == list.end()) return;
    // The second list shares ownership before the first gives it up, so plain pointers to the
    // definition stay valid.
    removed.push_back(*found);
    list.erase(found);
}
