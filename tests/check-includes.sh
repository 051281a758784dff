#!/usr/bin/env bash
# Prints the includes that break the map of the folders, and fails if there are any. Run it in src/.
game='shell|game|road_racing|modes2d|physics|UIPackage|MissionPackage|AchievementPackage|LicPackage'
game+='|MobileSpecificPackage|PlayerRecordPackage|AnimPackage'
{
    grep -rnE "#include \"($game)/" platform core AudioPackage render level
    grep -rnP '#include "EditorPackage/(?!RoadEditor/)' . | grep -vP '^./(programs/|EditorPackage/(?!RoadEditor/))'
    grep -rnE '#include <(SDL|cairo|tinyxml2|box2d|curl|nlohmann|mpg123|md5|zlib|stb|png|turbojpeg|ft2build)' . | grep -v '^./platform/'
} | grep . && exit 1
exit 0
