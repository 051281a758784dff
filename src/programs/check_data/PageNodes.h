// The nodes that screens look for on their pages. One that the layout lacks, or misspells, would simply not
// be there in the game.
#pragma once
#include <string_view>

struct PageNode {
    std::string_view page, node;
    std::string_view children = "";
    int copies = 0;  // node1, node2 … where there are several
};

constexpr PageNode pageNodes[] = {
    {"page_title", "buttonPlay"},
    {"page_title", "buttonPractice"},
    {"page_title", "buttonShop", "newitem"},
    {"page_title", "buttonControls"},
    {"page_title", "buttonCredits"},
    {"page_title", "buttonClearSave"},
    {"page_title", "generic", "scoreText cashText"},
    {"page_levelselect", "icon", "levelIcon lock newicon text_info1 star1 star2 star3", 12},
    {"page_levelselect", "buttonNext"},
    {"page_levelselect", "btn_shop", "newitem"},
    {"page_levelselect", "btn_back"},
    {"page_levelselect", "generic", "scoreText cashText"},
    {"page_levelcomplete", "textTitle"},
    {"page_levelcomplete", "textArea", "text2 text3 text4 star1 star2 star3"},
    {"page_levelcomplete", "btn_tryagain"},
    {"page_levelcomplete", "btn_continue"},
    {"page_levelcomplete", "btn_levels"},
    {"page_levelcomplete", "buttonAwards"},
    {"page_levelcomplete", "btn_shop", "newitem"},
    {"page_levelcomplete", "generic", "scoreText cashText"},
    {"page_practice", "icon", "bg lock text_info1", 12},
    {"page_practice", "btn_back"},
    {"page_practice", "generic", "scoreText cashText"},
    {"page_gamecomplete", "text", "", 3},
    {"page_gamecomplete", "win"},
    {"page_gamecomplete", "buttonPlay"},
    {"page_pause", "buttonContinue"},
    {"page_pause", "buttonRestart"},
    {"page_pause", "buttonQuit"},
};
