// A live page of plain boxes, for the tests of pages and of their animations.
#pragma once
#include <gtest/gtest.h>

#include "UIPackage/UIX.h"
#include "core/Defs.h"
#include "core/ScreenSize.h"
#include "platform/Stage.h"
#include "shell/KeyReader.h"
#include "shell/MouseControl.h"

inline std::string Node(const std::string& name, const std::string& place,
                        const std::string& component = "box") {
    return "<instance component=\"" + component + "\" params=\"uix_instancename=" + name + "\"pos=\"" +
           place + "\" scale=\"1,1\" alpha=\"1\"/>";
}

// A page on a screen without a picture. Its boxes take clicks within 20 units of their places.
class Pages : public testing::Test {
protected:
    void SetUp() override {
        ScreenSize::Calculate(Defs::displayarea_w, Defs::displayarea_h);
        MouseControl::InitOnce();
        KeyReader::InitOnce();
    }
    void TearDown() override { UIX::StopPage(*page); }

    void Show(const std::string& nodes) {
        UIX::Load("<data><page name=\"page\">" + nodes + "</page><component name=\"box\">" + shape +
                  "</component><component name=\"pair\">" + shape + Node("back", "0,0,5") +
                  Node("front", "5,0,900") + "</component><component name=\"strip\" type=\"dragbox\">" +
                  shape + "</component><component name=\"field\" type=\"inputtext\">" + shape +
                  "</component><component name=\"parts\">" + shape + Node("tick", "0,0,0") +
                  Node("popup", "0,0,0") + Node("text2", "0,0,0") + Node("toggleIcon", "0,0,0") +
                  "</component></data>");
        page = UIX::StartPage("page");
    }

    void Click(double x, double y) {
        Stage::pointerMoved.Send(x, y);
        Stage::pointerDown.Send();
        Stage::pointerUp.Send();
    }

    void Bind(const std::string& name) {
        UIX::AddAnimatedButton(page->Child(name),
                               [this](UIX_Instance& node) { clicked += node.GetInstanceName() + " "; });
    }

    void Update(int updates) {
        for (int i = 0; i < updates; ++i) Stage::frame.Send();
    }

    // All go down together, for one update.
    void Press(std::string_view keys) {
        for (char key : keys) Stage::keyDown.Send(key);
        Update(1);
        for (char key : keys) Stage::keyUp.Send(key);
    }

    const std::string shape = "<collision type=\"rectangle\" values=\"-20,-20,19,19\"/>";
    std::shared_ptr<UIX_PageInstance> page;
    std::string clicked;
};
