#include "platform/Utf8.h"

#include <gtest/gtest.h>

TEST(Utf8, ReadsAndWritesEveryLengthOfLetter) {
    const std::string text = "a\xC3\xA9\xE2\x82\xAC\xF0\x9F\x8F\x8D";  // a, e acute, euro, motorbike
    EXPECT_EQ(DecodeUtf8(text), U"a\u00e9\u20ac\U0001F3CD");
    EXPECT_EQ(DecodeUtf16(text), u"a\u00e9\u20ac\U0001F3CD");
    EXPECT_EQ(EncodeUtf8(DecodeUtf16(text)), text);
}

TEST(Utf8, MarksDamagedBytesAndReadsOn) {
    for (const char* damaged : {"\xC3"
                                "b",
                                "\x80"
                                "b",
                                "\xC0"
                                "b",
                                "\xFF"
                                "b"})
        EXPECT_EQ(DecodeUtf8(damaged),
                  U"\uFFFD"
                  U"b");
    EXPECT_EQ(DecodeUtf8("\xED\xA0\x80").front(), U'\uFFFD');  // half of a pair, on its own
}
