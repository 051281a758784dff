// The best scores of all players, as the score service has them.
#pragma once
#include <string>
#include <vector>

#include "UIPackage/UIScreenInstance.h"

struct ColorTransform;

class UI_HighScores : public UIScreenInstance {
public:
    void InitScreen() override;

    // Takes the service's reply, the best score first. It may be called when the screen has gone.
    std::function<void(std::vector<double> reply)> GetScoreReceiver() const;

    std::vector<std::string> GetLines() const;  // as they are drawn

private:
    void RenderScores(const ColorTransform& tint) const;

    const std::shared_ptr<std::vector<double>> scores = std::make_shared<std::vector<double>>();
};
