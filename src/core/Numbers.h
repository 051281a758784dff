// How the game turns texts into numbers, numbers into texts and real numbers into whole ones. The country
// that the machine is set to plays no part.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>

// Reads a decimal number, a whole one behind 0x, or Infinity; blanks around it don't matter. An empty text is
// 0, any other text not a number.
double TextToNumber(std::string_view text);

// The same, made whole by ToInt or ToUint.
int32_t TextToInt(std::string_view text);
uint32_t TextToUint(std::string_view text);

// Hexadecimal digits without anything before them; only the last eight count.
uint32_t HexToUint(std::string_view digits);

// Cuts toward zero and wraps into 32 bits. What is infinite or no number becomes 0.
int32_t ToInt(double value);
uint32_t ToUint(double value);

// The nearest whole number; halves go upward, also below 0.
double RoundHalfUp(double value);

// The value after a step, as it was meant: 0.3 after 0.2 and 0.1, not 0.30000000000000004. Without a step it
// stays as it is, to its last digit.
double AddStep(double value, double step);

// The shortest decimal text that reads back as the same number: 20, 0.5, 100000.
std::string NumberToText(double value);
