#include "UIPackage/screens/small/UI_HighScores.h"

#include <algorithm>

#include "LicPackage/scores/Leaderboards.h"
#include "UIPackage/UIX.h"
#include "UIPackage/screens/small/ListText.h"
#include "core/Defs.h"
#include "core/Utils.h"

void UI_HighScores::InitScreen() {
    PlayMenuMusic();
    StartPage();
    AddScreenButton("btn_back", "title");
    if (UIX_Instance* background = Child("bg")) {
        background->renderFunction = [this](UIX_Instance& node, int, const Matrix3D& matrix,
                                            const ColorTransform& tint) {
            node.RenderPicture(matrix, tint);
            RenderScores(tint);
        };
    }
    Leaderboards::GetTopScores(GetScoreReceiver());
}

std::function<void(std::vector<double>)> UI_HighScores::GetScoreReceiver() const {
    return [list = std::weak_ptr(scores)](std::vector<double> reply) {
        if (const auto kept = list.lock()) *kept = std::move(reply);
    };
}

std::vector<std::string> UI_HighScores::GetLines() const {
    constexpr int mostLines = 20;
    std::vector<std::string> lines;
    for (int place = 0; place < std::min(int(scores->size()), mostLines); ++place)
        lines.push_back(Utils::GetCardinalString(place) + ": " + NumberToText((*scores)[size_t(place)]));
    return lines;
}

void UI_HighScores::RenderScores(const ColorTransform& tint) const {
    constexpr double firstY = 28, linePitch = 24;  // the last one, too, stands above the lower edge
    double y = firstY;
    for (const std::string& line : GetLines()) {
        RenderListText(Defs::displayarea_w2, y, line, TextRenderer::JUSTIFY_CENTRE, tint);
        y += linePitch;
    }
}
