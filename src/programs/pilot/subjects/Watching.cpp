// What a script sees and hears, and what it expects.
#include <algorithm>
#include <fstream>
#include <iostream>
#include <memory>

#include "AudioPackage/Audio.h"
#include "core/Numbers.h"
#include "platform/Stage.h"
#include "programs/pilot/Clips.h"
#include "programs/pilot/Measures.h"
#include "programs/pilot/Pages.h"
#include "programs/pilot/Script.h"
#include "programs/pilot/Session.h"
#include "shell/Main.h"

namespace {

// `from` may lie behind the last word.
std::string ReadLine(const Words& words, size_t from) {
    std::string line;
    // Gives name=value pairs with a blank between them, such as "x=10 y=3". The index only goes up
    // from `from`, so a start behind the end gives an empty line.
    for (size_t i = from; i < words.size(); ++i)
        line += (i == from ? "" : " ") + words[i] + "=" + Read(words[i]);
    return line;
}

void Shot(const Words& words) {
    if (!Stage::Picture().SavePng(words[1])) Fail("can't write " + words[1]);
}

void Trace(const Words& words) {
    // The handler outlives this call, and a stream can't be copied, so the handler shares
    // ownership of it. Opening it here empties an existing file and lets a bad path fail at the
    // command itself.
    const auto file = std::make_shared<std::ofstream>(words[1]);
    if (!*file) Fail("can't write " + words[1]);
    // The words are copied for the same reason: the parameter is only a reference. Readings start
    // at words[2], after the file's name. Lines aren't flushed one by one, so the file may lag
    // behind the run.
    Main::ticked.Add([file, words] { *file << ReadLine(words, 2) << '\n'; });
}

// The value may have blanks, or be empty.
void Expect(const Words& words) {
    const std::string wanted = JoinWords(words, 2);
    // Read once, so that the message shows the very value that was compared.
    const std::string value = Read(words[1]);
    if (value != wanted) Fail(words[1] + " is " + value + ", not " + wanted);
}

std::vector<ShownText> AllTexts() {
    std::vector<ShownText> texts = TextsOfPage();
    for (const ShownText& shown : TextsOfClips()) texts.push_back(shown);
    // Drops only texts without any characters; one made of blanks stays.
    std::erase_if(texts, [](const ShownText& shown) { return shown.text.empty(); });
    return texts;
}

void PrintTexts(const Words&) {
    for (const auto& [place, text] : AllTexts())
        std::cout << ToInt(place.x) << ' ' << ToInt(place.y) << ' ' << text << std::endl;
}

// As the words of a script are joined.
std::string WithSingleBlanks(std::string text) {
    // Only two blanks count as equal, so the double letter in "ALL" stays. unique moves the kept
    // characters to the front and returns the leftover tail, which erase then cuts off. Blanks at
    // either end shrink to one but don't vanish.
    text.erase(std::ranges::unique(text, [](char a, char b) { return a == ' ' && b == ' '; }).begin(),
               text.end());
    return text;
}

// Fails unless some text on the screen holds these words.
void ExpectText(const Words& words) {
    // The words are searched for as part of a text, with case counting: `expect-text GO` is
    // content with "GOAL".
    const std::string wanted = JoinWords(words, 1);
    for (const ShownText& shown : AllTexts())
        if (WithSingleBlanks(shown.text).find(wanted) != std::string::npos) return;
    Fail("no text says " + wanted);
}

// The track that plays and isn't fading out.
std::string Music() {
    // The first slot that fits wins. A negative fadeVel marks a track on its way out, so during a
    // change of music the old one is passed over.
    for (const ActiveSoundEffectItem& slot : Audio::activeSounds)
        if (slot.active && slot.isMusic && slot.fadeVel >= 0) return slot.name;
    return "";
}

const Commands watchingCommands{
    {"shot", {1, 1, When::Running, Shot}},
    {"sound", {1, 1, When::Running, [](const Words& words) { Session::RecordSound(words[1]); }}},
    {"print",
     {1, anyNumber, When::Running, [](const Words& words) { std::cout << ReadLine(words, 1) << std::endl; }}},
    {"trace", {2, anyNumber, When::Running, Trace}},
    {"expect", {1, anyNumber, When::Running, Expect}},
    {"memory", {0, 0, When::Running, [](const Words&) { PrintMemory(); }}},
    {"texts", {0, 0, When::Running, PrintTexts}},
    {"expect-text", {1, anyNumber, When::Running, ExpectText}},
};

const Readings watchingReadings{{"music", Music}};

}  // namespace
