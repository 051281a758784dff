#include "platform/TextureContainer.h"

#include <gtest/gtest.h>

TEST(TextureContainer, GivesBackFormatSizeAndTexels) {
    Bitmap picture(8, 2);
    for (size_t i = 0; i < picture.pixels.size(); ++i) picture.pixels[i] = uint8_t(i * 3);
    for (auto [format, bytes] : std::initializer_list<std::pair<TextureFormat, size_t>>{
             {TextureFormat::Bgra, 64}, {TextureFormat::Dxt1, 16}, {TextureFormat::Dxt5, 32}}) {
        const std::vector<uint8_t> container = TextureContainer::Pack(picture, format);
        const auto header = TextureContainer::ReadHeader(container);
        ASSERT_TRUE(header);
        EXPECT_EQ(header->format, format);
        EXPECT_EQ(header->width, 8);
        EXPECT_EQ(header->height, 2);
        EXPECT_EQ(TextureContainer::Unpack(container).size(), bytes);
    }
    const std::vector<uint8_t> texels =
        TextureContainer::Unpack(TextureContainer::Pack(picture, TextureFormat::Bgra));
    EXPECT_EQ((std::vector<uint8_t>{texels[4], texels[5], texels[6], texels[7]}),
              (std::vector<uint8_t>{18, 15, 12, 21}));  // the second texel: blue first
}

TEST(TextureContainer, RefusesWhatIsDamagedOrNoPage) {
    EXPECT_TRUE(TextureContainer::Pack(Bitmap(6, 4), TextureFormat::Bgra).empty());

    const std::vector<uint8_t> whole = TextureContainer::Pack(Bitmap(4, 4), TextureFormat::Bgra);
    for (size_t byte : {0, 12, 13, 20}) {  // signature, format, width, texels
        std::vector<uint8_t> damaged = whole;
        damaged[byte] = 77;
        EXPECT_TRUE(TextureContainer::Unpack(damaged).empty()) << "byte " << byte;
    }
    EXPECT_TRUE(TextureContainer::Unpack(std::span(whole).first(18)).empty());
    EXPECT_TRUE(TextureContainer::Unpack({}).empty());
}
