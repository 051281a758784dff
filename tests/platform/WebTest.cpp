#include <gtest/gtest.h>

#include <optional>

#include "LoopbackServer.h"
#include "core/Services.h"
#include "platform/web/Http.h"
#include "platform/web/Json.h"
#include "platform/web/Md5.h"

namespace {

HttpReply Fetch(const std::string& address, const HttpLimits& limits = {}) {
    std::optional<HttpReply> reply;
    Http::Get(
        address, [&](const HttpReply& given) { reply = given; }, limits);
    EXPECT_FALSE(reply);
    EXPECT_TRUE(PassFramesUntil([&] { return reply.has_value(); }));
    return reply.value_or(HttpReply());
}

TEST(Http, AFormArrivesAsItWasSentWhileAnotherRequestHangs) {
    LoopbackServer server;
    server.On("/silent", {.silent = true});
    server.On("/echo", [](const auto& request) { return LoopbackServer::Answer{request.form.Get("na me")}; });
    const int hanging = Http::Get(server.Address() + "/silent", [](const HttpReply&) { FAIL(); });
    const std::string value = "a&b=c+d %41 é\n";
    std::string echo;
    Http::Post(server.Address() + "/echo", {{{"x", "1"}, {"na me", value}}},
               [&](const HttpReply& reply) { echo = reply.body; });
    ASSERT_TRUE(PassFramesUntil([&] { return !echo.empty(); }));
    EXPECT_EQ(echo, value);
    Http::Cancel(hanging);
    EXPECT_FALSE(Http::IsBusy());
}

TEST(Http, FollowsRedirectsAndFailsAtItsLimits) {
    LoopbackServer server;
    server.On("/good", {"fine"});
    server.On("/moved", {.status = 302, .location = "/good"});
    server.On("/file", {.status = 302, .location = "file:///etc/passwd"});
    server.On("/circle", {.status = 302, .location = "/circle"});
    server.On("/endless", {.body = std::string(1 << 16, 'x'), .repeatEveryMs = 0});
    server.On("/drip", {.body = "x", .repeatEveryMs = 50});
    EXPECT_EQ(Fetch(server.Address() + "/moved").body, "fine");
    for (const char* path : {"/missing", "/file", "/circle", "/endless"})
        EXPECT_FALSE(Fetch(server.Address() + path).ok) << path;
    EXPECT_FALSE(Fetch(server.Address() + "/drip", {.milliseconds = 200}).ok);
    for (const char* address : {"", "file:///etc/passwd", "127.0.0.1"})
        EXPECT_EQ(Fetch(address).error, "no web address");
}

TEST(Forms, AreReadFromAnyText) {
    EXPECT_EQ(Form::Decode("a=1+2%21&&b&c=%4&d=%zz%41").fields,
              (Form{{{"a", "1 2!"}, {"b", ""}, {"c", "%4"}, {"d", "%zzA"}}}.fields));
}

TEST(Json, GivesNothingForWhatIsNotThere) {
    const Json reply = Json::Parse(R"([{"a":{"b":12}},"text"])").value();
    EXPECT_EQ(reply.Item(0).Member("a").Member("b").Number(), 12);
    EXPECT_EQ(reply.Item(1).Text(), "text");
    EXPECT_FALSE(reply.Item(1).Member("a").Item(3).Number());
    EXPECT_FALSE(Json::Parse("[1,"));
    EXPECT_FALSE(Json::Parse(std::string(200000, '[')));
}

TEST(Md5, IsThatOfTheStandard) {
    EXPECT_EQ(Md5("abc"), "900150983cd24fb0d6963f7d28e17f72");
}

TEST(Services, AKeyMayComeFromTheEnvironmentAndAnEmptyHostHasNoPages) {
    setenv("RIDGEBURN_SCORE_API_KEY", "secret", 1);
    EXPECT_EQ(Services::Get("scoreApiKey"), "secret");
    for (auto [host, page] : {std::pair{"", ""}, {"http://a", "http://a/b"}, {"http://a/", "http://a/b"}}) {
        Services::Override("scoreHost", host);
        EXPECT_EQ(Services::GetPage("scoreHost", "b"), page);
    }
}

}  // namespace
