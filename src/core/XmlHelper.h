// Reads the attributes of XML elements as typed values. Hand it what `XmlElement::Attribute` gives.
//
// A missing attribute reads as the default; one that is there but empty reads as the empty text, 0 or false.
#pragma once
#include <array>
#include <cstddef>
#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>

#include "core/Numbers.h"
#include "core/Point.h"

class XmlHelper {
public:
    using Attribute = std::optional<std::string_view>;

    static std::string GetAttrString(const Attribute& attribute, std::string_view defaultText = "");
    static double GetAttrNumber(const Attribute& attribute, double defaultNumber = 0);
    static int32_t GetAttrInt(const Attribute& attribute, int32_t defaultNumber = 0);

    // True for the word "true" alone, in capitals or not.
    static bool GetAttrBoolean(const Attribute& attribute, bool defaultValue = false);

    // A comma list of so many numbers. Where it is too short or missing, the defaults stay.
    template <size_t count>
    static std::array<double, count> GetAttrNumbers(const Attribute& attribute,
                                                    std::array<double, count> numbers = {}) {
        ReadNumbers(attribute, numbers);
        return numbers;
    }

    // Hexadecimal digits, bare or behind # or 0x.
    static uint32_t GetAttrColorUint(const Attribute& attribute);

    // One attribute for an element that is being written: ` name="value"`.
    static std::string Attr(std::string_view name, std::string_view value, bool leadingBlank = true);

    static std::string Attr(std::string_view name, std::nullptr_t, bool leadingBlank = true) {
        return Attr(name, "null", leadingBlank);
    }

    template <class Value>
    requires std::is_arithmetic_v<Value>
    static std::string Attr(std::string_view name, Value value, bool leadingBlank = true) {
        if constexpr (std::is_same_v<Value, bool>)
            return Attr(name, std::string_view(value ? "true" : "false"), leadingBlank);
        else
            return Attr(name, std::string_view(NumberToText(double(value))), leadingBlank);
    }

private:
    static void ReadNumbers(const Attribute& attribute, std::span<double> numbers);

public:
    // Dormant: nothing in the game calls these.
    //
    // A text x,y. Where the comma is missing, y is no number.
    static Point GetAttrPoint(const Attribute& attribute);

    static int32_t HexStringToInt(std::string_view digits);
};
