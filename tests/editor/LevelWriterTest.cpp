#include "EditorPackage/shell/LevelWriter.h"

#include <gtest/gtest.h>

#include "level/LevelData.h"

namespace {

constexpr const char* definitions = R"(<data>
    <physobj name="secret" libclass="hidden"/><physobj name="crate" inlibrary="true" libclass="things"/></data>)";

// All that a level can hold, in the editor's form.
const std::string entities =
    "\t<objgroup name=\"things\">\n"
    "\t\t<obj id=\"a\" type=\"crate\" x=\"0.30000000000000004\" y=\"-3\" rot=\"22.5\" scale=\"1\" "
    "xflip=\"true\" "
    "params=\"editor_layer=1,game_layer=true,undeclared=&lt;&amp;&gt;\" />\n"
    "\t</objgroup>\n"
    "\t<objgroup name=\"hidden\">\n"
    "\t\t<obj id=\"\" type=\"secret\" x=\"0\" y=\"0\" rot=\"0\" scale=\"1\" xflip=\"false\" "
    "params=\"editor_layer=1,game_layer=true\" />\n"
    "\t</objgroup>\n"
    "\t<objgroup name=\"undefined\">\n"
    "\t\t<obj id=\"\" type=\"gone\" x=\"1\" y=\"0\" rot=\"0\" scale=\"1\" xflip=\"false\" params=\"a=1\" />\n"
    "\t</objgroup>\n"
    "\t<obj id=\"\" type=\"gone\" x=\"2\" y=\"0\" rot=\"0\" scale=\"1\" xflip=\"false\" params=\"b=2\" />\n"
    "\t<joints>\n"
    "\t\t<joint type=\"dist\" id=\"j\" objid0=\"a\" objid1=\"\" x0=\"1\" y0=\"2\" x1=\"3\" y1=\"4\" "
    "params=\"collide_joined=true,dist_soft=false,dist_soft_frequency=0.5,dist_limit=0,joint_initfunction="
    "Init\" />\n"
    "\t\t<joint type=\"switch\" id=\"\" objid0=\"a\" objid1=\"l\" params=\"\" />\n"
    "\t</joints>\n"
    "<line type=\"0\" id=\"l\" "
    "params=\"editor_layer=1,game_layer=Centre,line_material=poly_path,line_spline=false,"
    "surface_depth=40,surface_random=20,poly_tex_rotation=0,poly_tex_scale=1\" >\n"
    "<points a=\"0,0, 1,1, 2,2, 3,3, 4,4, 5,5, 6,6, 7,7, 8,8, 9,9\" />\n"
    "<points a=\"10,-0.5\" />\n"
    "</line>\n";

const std::string levels =
    "<data>\n\n"
    "<level id=\"7\" name=\"n\" displayname=\"&quot;D&quot;\" category=\"2\" desc=\"d\" bg=\"3\" "
    "creator=\"me\" >\n"
    "\t<quelmire gold=\"4\" fail=\"5\" />\n"
    "\t<helpscreen frame=\"6\" />\n" +
    entities +
    "<map minx=\"0\" maxx=\"29\" miny=\"0\" maxy=\"19\" cellw=\"32\" cellh=\"32\" >\n"
    "<mapdata a=\"" +
    std::string(600, '3') +
    "\"/>\n"
    "<mapdata a=\"\"/>\n"
    "</map>\n"
    "\t<road randseed=\"8\">\n"
    "\t\t<block btype=\"bend\" id=\"0\" z=\"0\" dist=\"100\" active=\"false\" params=\"bend_curve=9\" />\n"
    "\t\t<obj columnid=\"0\" id=\"\" type=\"gone\" x=\"1\" z=\"2\" rot=\"NaN\" scale=\"1\" params=\"c=3\" "
    "/>\n"
    "\t</road>\n"
    "</level>\n\n\n"
    "<recording level=\"7\" >\n\t<pos x=\"1\" />\n</recording>\n\n\n"
    "</data>";

const std::string templates = "<data>\n\n<template id=\"t\" >\n" + entities + "</template>\n\n\n</data>";

}  // namespace

TEST(LevelWriter, LosesNothing) {
    LoadLevelData(definitions, levels, templates);
    EXPECT_EQ(LevelWriter::GetAllLevelsAsXml(), levels);
    EXPECT_EQ(LevelWriter::GetAllTemplatesAsXml(), templates);
}
