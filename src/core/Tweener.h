// Animates several numbers of one object at the same time.
//
//     TweenTrack& fade = tweener.NewTrack(button.alpha);
//     fade.Set(0);
//     fade.AddStep_Pause(0.5);
//     fade.AddStep(0, 1, 0.25, Ease::EASE_POWER_OUT, 2);
#pragma once
#include <deque>

#include "core/TweenTrack.h"

class Tweener {
public:
    // The track stays where it is for as long as the tweener lives.
    TweenTrack& NewTrack(double& field) { return trackList.emplace_back(field); }

    // Moves every track on by one update. True when all are done.
    bool Update() {
        bool done = true;
        for (TweenTrack& track : trackList) done = track.Update() && done;
        return done;
    }

    std::deque<TweenTrack> trackList;

    // Dormant: nothing in the game calls these.
    //
    // Adds a step to the newest track, if there is one.
    void AddStep(const TweenStep& step) {
        if (!trackList.empty()) trackList.back().list.push_back(step);
    }
};
