// Parameter texts and the registry of parameters.
#include <gtest/gtest.h>

#include <cmath>

#include "core/DataFiles.h"
#include "core/ExternalData.h"
#include "core/ObjectParameters.h"
#include "core/Utils.h"
#include "level/PolyDefs.h"
#include "level/PolyMaterials.h"

using Texts = std::vector<std::string>;

TEST(ParameterText, GivesValuesByKey) {
    Utils::GetParams("a=1,b,c=x,e=,a=2.5,f=True,g=1=2");
    EXPECT_EQ(Utils::GetParamNumber("a"), 2.5);  // the later one
    EXPECT_EQ(Utils::GetParamInt("a"), 2);
    EXPECT_TRUE(Utils::GetParamBool("b"));
    EXPECT_EQ(Utils::GetParam("b"), "true");
    EXPECT_TRUE(std::isnan(Utils::GetParamNumber("b")));
    EXPECT_EQ(Utils::GetParamString("c", "default"), "x");
    EXPECT_EQ(Utils::GetParamString("e", "default"), "");
    EXPECT_FALSE(Utils::GetParamBool("e", true));
    EXPECT_FALSE(Utils::GetParamBool("f"));
    EXPECT_EQ(Utils::GetParam("g"), "1");
    EXPECT_FALSE(Utils::GetParamExists("d"));
    EXPECT_EQ(Utils::GetParamInt("d", 7), 7);
    EXPECT_TRUE(Utils::GetParamBool("d", true));

    Utils::GetParams("");
    EXPECT_FALSE(Utils::GetParamExists("a"));
    EXPECT_TRUE(Utils::paramNames.empty());
}

TEST(ParameterText, KeepsItsOrderInLists) {
    for (const auto& [text, names] : std::initializer_list<std::pair<const char*, Texts>>{
             {"b=1,a,b=2", {"b", "a", "b"}}, {"x=1,", {"x"}}, {"x,,y", {"x", "", "y"}}, {",", {""}}}) {
        Utils::GetParams(text);
        EXPECT_EQ(Utils::paramNames, names) << text;
        EXPECT_EQ(Utils::paramValues.size(), names.size()) << text;
    }
    Utils::GetParams("x=1,y");
    EXPECT_EQ(Utils::paramValues, (std::vector<std::optional<std::string>>{"1", std::nullopt}));
}

class ParameterRegistry : public testing::Test {
protected:
    void SetUp() override {
        DataFiles::Replace("ObjectParams_Data.xml",
                           "<data><objparam name='level_time_1' type='number' def='60'/></data>");
        DataFiles::Replace("PolyMaterials_Data.xml",
                           "<data><polymat name='grass'/><polymat name='mud'/></data>");
        ExternalData::Load([] {});
        ObjectParameters::InitOnce();
    }
};

TEST_F(ParameterRegistry, KeepsTheFirstDefinitionOfAName) {
    ObjectParameters::AddParamNumber("level_time_1", 0, true, false, 5, 0, 10);
    EXPECT_EQ(ObjectParameters::GetDefault("level_time_1"), "60");
    EXPECT_EQ(ObjectParameters::GetObjectParamByName("level_time_1")->number_min,
              5);  // the range is the last one's
    EXPECT_FALSE(ObjectParameters::GetDefault("unknown"));
}

TEST_F(ParameterRegistry, TakesTheFirstValueOfAListAsDefault) {
    const ObjParam& side = ObjectParameters::AddParam("wall_side", "list", std::nullopt, "both,left,right");
    EXPECT_EQ(side.defaultValue, "both");
    EXPECT_EQ(side.GetValueListStringIndex("right"), 2);
    EXPECT_EQ(side.GetValueListStringIndex("up"), 0);
    EXPECT_EQ(side.GetValueListStringFromIndex(1), "left");
    EXPECT_FALSE(side.GetValueListStringFromIndex(3));
}

TEST_F(ParameterRegistry, KnowsWhatNewLinesCarry) {
    PolyMaterials::InitOnce();
    PolyDefs::InitOnce();
    EXPECT_EQ(ObjectParameters::GetObjectParamByName("line_material")->valueList, (Texts{"grass", "mud"}));
    EXPECT_EQ(PolyDefs::instanceParams.at(2), "line_material");
    EXPECT_EQ(PolyDefs::instanceParamsDefaults,
              (Texts{"1", "Centre", "grass", "false", "40", "20", "0", "1"}));
}
