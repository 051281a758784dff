#include "platform/KeyNumbers.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <string_view>

// What stands on the keys beside the letters, and for which American sign each of them counts: ~ for none.
TEST(KeyNumbers, GiveEachCountryTheSignsThatItsKeyboardLacks) {
    constexpr int places[] = {53, 45, 46, 47, 48, 49, 51, 52, 54, 55, 56};
    constexpr struct {
        const char* country;
        std::u32string_view keys;
        std::string_view signs;
    } keyboards[] = {
        {"America", U"`-=[]\\;',./", "`-=[]\\;',./"}, {"Czechia", U";=´ú)¨ů§,.-", ";=~[]\\`',.-"},
        {"France", U"²)=^$*mù;:!", "`-=[]\\m';./"},   {"Germany", U"^ß´ü+#öä,.-", "`/][=';\\,.-"},
        {"Hungary", U"0üóőúűéá,.-", "0/=[]\\;',.-"},  {"Portugal", U"\\'«+´~çº,.-", "\\'[=]`;~,.-"},
        {"Russia", U"ё-=хъ\\жэбю.", "`-=[]\\;',/."},  {"Spain", U"º'¡´+çñ´,.-", "`'][=\\;~,.-"},
        {"Sweden", U"§+´å¨'öä,.-", "`=~[]';\\,.-"},   {"Switzerland", U"§'^ü¨$öä,.-", "`'=[]\\;~,.-"},
        {"Turkey", U"\"*-ğü,şiöç.", "`=-[],;i\\/."},
    };
    for (const auto& [country, keys, signs] : keyboards) {
        const auto layout = [&](int place) {
            return int(keys[size_t(std::ranges::find(places, place) - places)]);
        };
        for (size_t i = 0; i < std::size(places); ++i)
            EXPECT_EQ(KeyNumbers::Get(places[i], layout), KeyNumbers::Get(0, [&](int) { return signs[i]; }))
                << country << ", key " << i;
    }
}
