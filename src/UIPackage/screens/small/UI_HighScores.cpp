#include "UIPackage/screens/small/UI_HighScores.h"

#include <algorithm>

#include "UIPackage/UIX.h"
#include "UIPackage/screens/small/ListText.h"
#include "core/Defs.h"
#include "core/Utils.h"

void UI_HighScores::InitScreen() {
    PlayMenuMusic();
    StartPage("page_highscores");
    AddScreenButton("btn_back", "title");
    if (UIX_Instance* background = Child("bg")) {
        background->renderFunction = [this](UIX_Instance& node, int, const Matrix3D& matrix,
                                            const ColorTransform& tint) {
            node.RenderPicture(matrix, tint);
            RenderScores(tint);
        };
    }
}

std::function<void(std::vector<double>)> UI_HighScores::GetScoreReceiver() const {
    return [list = std::weak_ptr(scores)](std::vector<double> reply) {
        if (const auto kept = list.lock()) *kept = std::move(reply);
    };
}

void UI_HighScores::RenderScores(const ColorTransform& tint) const {
    constexpr int mostLines = 20;
    constexpr double firstY = 50, linePitch = 25;
    for (int place = 0; place < std::min(int(scores->size()), mostLines); ++place) {
        const std::string line =
            Utils::GetCardinalString(place) + ": " + NumberToText((*scores)[size_t(place)]);
        RenderListText(Defs::displayarea_w2, firstY + linePitch * place, line, TextRenderer::JUSTIFY_CENTRE,
                       tint);
    }
}
