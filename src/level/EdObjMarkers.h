// Named spots on an object definition, in its own space. The editor places them; the game reads none.
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "level/ObjParameters.h"
#include "level/ParameterOwner.h"

class XmlElement;

class EdObjMarker : public ParameterOwner {
public:
    EdObjMarker() { UpdateParams(); }

    // Makes objParameters anew from the fields.
    void UpdateParams();
    Field GetField(std::string_view field) override;

    double xpos = 0, ypos = 0;
    std::string type;  // "normal", "attachment" or "spawn"
    std::string data;
    int frame = 0;
    int radius = 10;
    ObjParameters objParameters;  // mirrors the fields
};

class EdObjMarkers {
public:
    using Marker = std::shared_ptr<EdObjMarker>;

    Marker Add(double x, double y, const std::string& type, const std::string& data, double radius);
    void Delete(const Marker& marker) { std::erase(markers, Marker(marker)); }

    int Count() const { return int(markers.size()); }
    const Marker& Get(int index) const { return markers.at(size_t(index)); }
    const std::vector<Marker>& GetList() const { return markers; }
    // The first whose radius reaches the place; none when there isn't one.
    Marker TestPickLocalSpace(int x, int y) const;

    // Appends the `marker` children of a definition's element.
    void FromXML(const XmlElement& definition);
    std::string ToXml() const;

private:
    std::vector<Marker> markers;

public:
    // Dormant: nothing in the game calls these.
    std::vector<Marker> GetListByType(std::string_view type) const;
    // The first of that type; none when there isn't one.
    Marker GetSingleByType(std::string_view type) const;
};
