// The toolbox that every part of the game uses: mapping of numbers, angles and distances, clock and place
// texts, colours, random numbers, parameter texts and debug messages.
//
// Angles are in radians; with y growing downward, a growing angle turns clockwise as seen. Colours are
// 0xRRGGBB.
#pragma once
#include <array>
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "core/BlendMode.h"
#include "core/ColorTransform.h"
#include "core/Matrix.h"
#include "core/Matrix3D.h"
#include "core/Numbers.h"
#include "core/Point.h"
#include "core/Rectangle.h"

class Canvas;
class DisplayClip;
class Image;

class Utils {
public:
    // Maps v from the range inA..inB onto outA..outB. The first goes on beyond the ends; the second holds v
    // in its range before, the third the result in outA..outB after.
    static double ScaleTo(double outA, double outB, double inA, double inB, double v);
    static double ScaleToPreLimit(double outA, double outB, double inA, double inB, double v);
    static double ScaleToAndLimit(double outA, double outB, double inA, double inB, double v);
    static double ScaleBetween(double a, double b, double t) { return a + (b - a) * t; }

    static double LimitNumber(double min, double max, double v);

    // Moves v toward the target without passing it.
    static double MoveNumberAtoB(double v, double target, double step);

    // v + add, brought back once from beyond either end of min..max to the other.
    static int AddIntAndLoop(int min, int max, int v, int add);

    static double DistBetweenPoints(double x1, double y1, double x2, double y2);
    static double Dist2BetweenPoints(double x1, double y1, double x2, double y2);  // squared
    static double GetLength(double x, double y) { return x * x + y * y; }          // the square of the length
    static double DotProduct(double x1, double y1, double x2, double y2) { return x1 * x2 + y1 * y2; }

    static double DegToRad(double degrees);
    static double RadToDeg(double radians);
    static double NormalizeRot(double angle);     // into 0..2 pi
    static double NormalizeRot180(double angle);  // into -pi..pi

    // Turns the point about the origin, in place.
    static Point& RotatePoint(Point& point, double angle);

    // The rectangle whose corners are the two points, both included.
    static Rectangle RectangleFromCoords(double x1, double y1, double x2, double y2);

    // The smallest power of two that is at least n: from 2 to 8192.
    static int NearestSuperiorPow2(int n);

    static double DP2(double value);  // rounded up to two decimals

    // A race clock of minutes.seconds:hundredths. The three parts stay in the texts below; with `build` false
    // the whole text stays as it was.
    static std::string CounterToMinutesSecondsMilisecondsString(int ticks, bool build = true);
    inline static std::string minutesString, secondsString, miliString, fullTimeString;

    // 1st for place 0, then 2nd, 3rd, 4th …
    static std::string GetCardinalString(int place);

    static std::string AddLeadingZeroes(int number);  // 07
    // Of the letters A to Z.
    static std::string ToUpper(std::string_view text);
    static std::string ToLower(std::string_view text);

    // The pieces between the separators, empty ones included: always at least one.
    static std::vector<std::string> Split(std::string_view text, char separator = ',');

    // The names of all entries, joined by commas: a list of choices for the editor.
    template <class Entries>
    static std::string JoinNames(const Entries& entries) {
        std::string names;
        for (const auto& entry : entries) names += (names.empty() ? "" : ",") + entry.name;
        return names;
    }

    static std::vector<Point> PointArrayFromString(std::string_view text);  // x,y,x,y …
    static std::vector<int> HexArrayFromString(std::string_view text);      // a decimal digit each

    // A tint toward the colour rrggbb: white changes nothing, black makes all black. None for an empty text.
    static std::optional<ColorTransform> HexStringToColorTransform(std::string_view text);
    static void SetColorTransformFromIntArray(ColorTransform& transform, const std::array<int, 3>& rgb);
    static uint32_t rgbStringToUint(std::string_view text);  // r,g,b
    static std::array<int, 3> UintColorToRGBArray(uint32_t color);

    static Matrix Matrix3DToMatrix(const Matrix3D& matrix);
    static Point Matrix3DTransformPoint(const Matrix3D& matrix, Point point);
    // Width and height are negative where the transform mirrors.
    static Rectangle Matrix3DTransformRectangle(const Matrix3D& matrix, const Rectangle& rectangle);
    static double GetRotFromMatrix(const Matrix& matrix);

    // Random numbers that differ in every run. Integers include both ends, reals leave out the upper one.
    static double RandBetweenFloat(double a, double b);
    static int RandBetweenInt(int a, int b);
    static bool RandBool();
    template <class Item>
    static const Item& RandElement(const std::vector<Item>& list) {  // which mustn't be empty
        return list[size_t(RandBetweenInt(0, int(list.size()) - 1))];
    }
    static double RandCircle();  // an angle

    // The same from SeededRandom: one seed, one sequence.
    static void RandSetSeed(int seed);
    static double RandBetweenFloat_Seeded(double a, double b);
    static int RandBetweenInt_Seeded(int a, int b);

    // Exchange two random elements, `swaps` times. After one seed, a seeded shuffle always gives one order.
    template <class Item>
    static std::vector<Item>& RandomiseArray(std::vector<Item>& list, int swaps = 100) {
        return Shuffle(list, swaps, RandBetweenInt);
    }
    template <class Item>
    static std::vector<Item>& RandomiseArray_Seeded(std::vector<Item>& list, int swaps = 100) {
        return Shuffle(list, swaps, RandBetweenInt_Seeded);
    }
    using Texts = std::vector<std::string>;
    static Texts& ShuffleStringList(Texts& list, int swaps = 1000) { return RandomiseArray(list, swaps); }
    static Texts& ShuffleStringList_Seeded(Texts& list, int swaps = 100) {
        return RandomiseArray_Seeded(list, swaps);
    }

    static std::vector<int>& ShuffleIntList(std::vector<int>& list, int swaps = 100) {
        return RandomiseArray(list, swaps);
    }

    // Parameter text: key=value,key=value … where a bare key means true. GetParams takes it apart and the
    // getters read the parts, until the next GetParams anywhere: read at once.
    static void GetParams(std::string_view text);
    static bool GetParamExists(std::string_view key);
    static std::string GetParam(std::string_view key, std::string_view defaultText = "");
    static std::string GetParamString(std::string_view key, std::string_view defaultText = "");
    static double GetParamNumber(std::string_view key, double defaultNumber = 0);
    static int GetParamInt(std::string_view key, int defaultNumber = 0);
    static bool GetParamBool(std::string_view key, bool defaultValue = false);  // "true" in small letters

    // The parts: by key, and in text order. A bare key has no value. Callers may put in a dictionary of
    // theirs.
    using ParamDictionary = std::map<std::string, std::optional<std::string>, std::less<>>;
    inline static ParamDictionary paramDictionary;
    inline static std::vector<std::string> paramNames;
    inline static std::vector<std::optional<std::string>> paramValues;

    // The getters of a dictionary that its reader keeps.
    static bool GetParamExistsDict(const ParamDictionary& dictionary, std::string_view key);
    static double GetParamNumberDict(const ParamDictionary& dictionary, std::string_view key,
                                     double defaultNumber = 0);
    static int GetParamIntDict(const ParamDictionary& dictionary, std::string_view key,
                               int defaultNumber = 0);

    // Takes a clip apart: the clips within it go, its text fields and simple buttons stay. One without
    // children is stopped.
    static void RemoveClipEntirely(const std::shared_ptr<DisplayClip>& clip);

    // Draws a picture, if there is one, or a drawing into a bitmap: everywhere, or only within a rectangle.
    static void DrawBD(Image& target, const std::shared_ptr<Image>& source, const Matrix& matrix = {},
                       const ColorTransform* tint = nullptr, BlendMode blend = BlendMode::Normal,
                       std::optional<Rectangle> within = {}, bool smooth = true);
    static void DrawBD(Image& target, const Canvas& source, const Matrix& matrix = {},
                       const ColorTransform* tint = nullptr, BlendMode blend = BlendMode::Normal,
                       std::optional<Rectangle> within = {});
    static std::shared_ptr<Image> Tinted(const Image& image, const ColorTransform& tint);

    // Messages for developers, put together from texts and numbers. The shipped game prints none.
    inline static bool printsMessages = false;
    template <class... Parts>
    static void print(const Parts&... parts) {
        if (printsMessages) WriteMessage((std::string() + ... + MessagePart(parts)));
    }
    template <class... Parts>
    static void traceerror(const Parts&... parts) {
        print(parts...);
    }

    // Shapes for developers, in 0xAARRGGBB, between gpu::StartRender and EndRender. The shipped game draws no
    // outlines.
    static void FillRectangle(const Rectangle& rectangle, uint32_t color);
    static void FillLine(double x1, double y1, double x2, double y2, double width, uint32_t color);
    static void RenderDotLine(double x1, double y1, double x2, double y2, int dots, uint32_t color);
    static void RenderCircle(double x, double y, double radius, uint32_t color);

private:
    template <class Item>
    static std::vector<Item>& Shuffle(std::vector<Item>& list, int swaps, int (*draw)(int, int)) {
        const int last = int(list.size()) - 1;
        for (int i = 0; i < swaps && last >= 0; ++i) {
            const size_t one = size_t(draw(0, last)), other = size_t(draw(0, last));
            std::swap(list[one], list[other]);
        }
        return list;
    }

    static std::string MessagePart(std::string_view text) { return std::string(text); }
    static std::string MessagePart(double number) { return NumberToText(number); }
    static void WriteMessage(const std::string& message);

public:
    // Dormant: nothing in the game calls these.
    //
    // v, brought back once from beyond either end of min..max to the other.
    static double LoopNumber(double min, double max, double v);

    static double LineLength(double x1, double y1, double x2, double y2);
    static double DotProductAng(double angle1, double angle2);
    static double CrossProduct(double x1, double y1, double x2, double y2) { return x1 * y2 - x2 * y1; }
    static double CrossProductAng(double angle1, double angle2);

    // True when the point lies on the line through the two others or clockwise of its direction.
    static bool SideOfLine(double x1, double y1, double x2, double y2, double x, double y);

    static double DP1(double value);  // rounded up to one decimal

    // Sorts the list and finds a value in it by halves; -1 when it isn't there.
    static int bsearch(std::vector<double>& list, double value);
    // Sorts the places from `first` to `last`.
    static void qsort(std::vector<double>& list, int first, int last);

    static std::string CounterToSecondsString(int ticks);         // seconds:hundredths
    static std::string CounterToMinutesSecondsString(int ticks);  // minutes.seconds
    static std::string NumberToString2DP(double value);           // rounded up; 2.00
    static std::string RemoveWhiteSpace(std::string_view text);   // without its first blank

    static std::optional<ColorTransform> CopyColorTransform(const ColorTransform* transform);
    static std::string rgbToHex(uint32_t color);
    static double GetScaleFromMatrix(const Matrix& matrix);

    static Point RandCirclePosition(double radius);
    static std::vector<int>& ShuffleIntList_Seeded(std::vector<int>& list, int swaps = 100) {
        return RandomiseArray_Seeded(list, swaps);
    }

    static void GetParams1(std::string_view text) { GetParams(text); }  // its other name
    static void PrintParams();
    static ParamDictionary CloneParamDictionary() { return paramDictionary; }

    static void CacheAsBitmapRecursive(DisplayClip& clip);
    static void RenderRectangle(const Rectangle& rectangle, uint32_t color);  // its outline, for developers

    // Cheap numbers from 0 up to 1; each Utils object has the same sequence.
    double fastRandom();

private:
    uint32_t fastRandomState = 2463534242;
};
