// One question at a time, over everything else. The editor goes on behind it, but sees no keys and no mouse.
// Escape says No.
#pragma once
#include <array>
#include <functional>
#include <limits>
#include <string>
#include <string_view>

struct EdModalDialogResult {
    static constexpr double unset = std::numeric_limits<double>::quiet_NaN();

    bool yes = false;
    bool preview = false;  // the box is still open

    // Each field as it was typed, as a number and as a whole one. A question has only the first.
    std::string resultString, resultString0, resultString1, resultString2, resultString3;
    double resultNumber = unset, resultNumber1 = unset, resultNumber2 = unset, resultNumber3 = unset;
    int resultInt = 0, resultInt1 = 0, resultInt2 = 0, resultInt3 = 0;
};

class EdModalDialog {
public:
    // Called after the box has closed, so it may open the next.
    using Callback = std::function<void(const EdModalDialogResult& result)>;

    // Yes or No, with one text to edit. Without a text it is a question alone, which may take three lines.
    static void Start(std::string_view title, std::string_view text, Callback callback);

    // Yes, No or Preview, with up to four: StartAdjuster("Grid", {{{"Width", "10"}, {"Height", "20"}}}, done)
    struct Row {
        std::string label, value;
    };
    static void StartAdjuster(std::string_view title, const std::array<Row, 4>& rows, Callback callback);

    static void Stop();    // without an answer
    static void Cancel();  // an open box is answered with No
    static bool IsOpen();
};
