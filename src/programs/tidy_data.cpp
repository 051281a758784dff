// Writes the levels, templates, object definitions, pages and bikes of both games again, exactly as the
// editor saves them. Run it after editing one of these files by hand, so that the next save from the editor
// changes only what was edited. Comments are lost, as in any save.
//
//     tidy_data [DATA_FOLDER]
#include <iostream>

#include "EditorPackage/shell/LevelWriter.h"
#include "UIPackage/UIX.h"
#include "core/Config.h"
#include "core/DataFiles.h"
#include "core/ExternalData.h"
#include "core/ObjectParameters.h"
#include "level/GameLayers.h"
#include "level/Levels.h"
#include "level/PolyDefs.h"
#include "level/PolyMaterials.h"
#include "modes2d/bike/definitions/BikeDefs.h"
#include "modes2d/bike/tuning/BikeEditor.h"
#include "objects/PhysObjs.h"
#include "platform/Files.h"

namespace {

struct Writer {
    const char* file;
    std::string (*write)();
};

// The editor sorts whatever it has shown.
std::string GetSortedLayout() {
    for (const auto& page : UIX::pageDefs) UIX_Instance::SortByZ(page->instances);
    for (const auto& component : UIX::components) UIX_Instance::SortByZ(component->instances);
    return UIX::ToXML();
}

constexpr Writer writers[] = {
    {"Objects_Data.xml", [] { return PhysObjs::objectDefs.ToXML(); }},
    {ExternalData::levelsSaveName, LevelWriter::GetAllLevelsAsXml},
    {ExternalData::templatesSaveName, LevelWriter::GetAllTemplatesAsXml},
    {"UIXLayout.xml", GetSortedLayout},
    {"Vehicle_Data.xml", BikeEditor::ExportBikeDataXML},
};

// A file that can't be read would be written back empty.
bool ReadAll(const std::string& folder) {
    for (const Writer& writer : writers) {
        const std::string path = DataFiles::GetPath(writer.file, folder),
                          text = Files::Read(path).value_or("");
        if (const XmlDocument document(text); !document.Problem().empty() || !document.Root()) {
            std::cerr << path << ": " << document.Problem() << '\n';
            return false;
        }
        DataFiles::Replace(writer.file, text);
    }
    ExternalData::Load([] {});
    PolyMaterials::InitOnce();
    ObjectParameters::InitOnce();
    PolyDefs::InitOnce();
    UIX::InitOnce();
    GameLayers::InitOnce();
    PhysObjs::objectDefs.InitFromXml(ExternalData::xml);
    Levels::LoadAll();
    BikeDefs::InitOnce();
    return true;
}

bool Tidy(const std::string& folder) {
    if (!ReadAll(folder)) return false;
    for (const Writer& writer : writers) {
        const std::string path = DataFiles::GetPath(writer.file, folder), text = writer.write();
        const bool isTheRoadGames = !Config::isRoadGame && !path.starts_with(folder + "/2d/");
        if (isTheRoadGames || text == DataFiles::GetText(writer.file)) continue;
        const bool written = Files::Write(path, text);
        std::cerr << (written ? "rewrote " : "can't write ") << path << '\n';
        if (!written) return false;
    }
    return true;
}

}  // namespace

int main(int count, char** arguments) {
    const std::string folder = count > 1 ? arguments[1] : DataFiles::GetFolder();
    if (!Tidy(folder)) return 1;
    Config::UseSideView();
    return Tidy(folder) ? 0 : 1;
}
