/*
 * Fills an award from its XML element, including its tests and the action that follows them.
 * Parameter text passes through the dictionary that Utils shares, and each test keeps its own copy
 * of the result, so that it needn't be taken apart at every run.
 */
#include "AchievementPackage/Achievement.h"

#include "core/XmlHelper.h"
#include "platform/Xml.h"

void AchievementTest::PreCalc() {
    Utils::GetParams(functionParams);
    // Copied at once, because the next GetParams call works on the same shared dictionary.
    precalcedParamDictionary = Utils::paramDictionary;
}

void Achievement::FromXML(const XmlElement& element) {
    name = XmlHelper::GetAttrString(element.Attribute("name"), "undefined");
    description = XmlHelper::GetAttrString(element.Attribute("desc"), "undefined");
    toUnlockText = XmlHelper::GetAttrString(element.Attribute("tounlock"), "undefined");
    // The data counts levels from 1, the game from 0: 3 becomes 2, and 0 becomes anyLevel.
    specificLevel = ToInt(XmlHelper::GetAttrInt(element.Attribute("specificlevel")) - 1.0);
    specificLevelName = XmlHelper::GetAttrString(element.Attribute("specificlevel"), "1-01");
    specificsString = XmlHelper::GetAttrString(element.Attribute("specifics"));
    specificsList = Utils::Split(specificsString);
    if (specificsList.size() == 3) specificLevelName = specificsList.front();

    for (const XmlElement& child : element.Children("test")) {
        AchievementTest& test = testList.emplace_back();
        test.functionName = XmlHelper::GetAttrString(child.Attribute("func"));
        test.functionParams = XmlHelper::GetAttrString(child.Attribute("params"));
        test.PreCalc();
    }
    const XmlElement pass = element.FirstChild("pass");
    completeFunction = XmlHelper::GetAttrString(pass.Attribute("func"));
    completeFunctionParams = XmlHelper::GetAttrString(pass.Attribute("params"));
}
