/*
 * Sends requests over real connections to a small test server and checks what arrives, what comes
 * back and how waiting ends. Replies take real time, so AfterRealTime waits for them.
 */
#include "engine/device/http.h"

#include <gtest/gtest.h>

#include "engine/device/network.h"
#include "engine/tasks/wait.h"
#include "support/http_server.h"

using namespace engine;

class Http : public testing::Test {
protected:
    HttpServer Server;
    FrameLoop Loop;
};

TEST_F(Http, ALargeBodyGoesThereAndAnAnswerComesBack) {
    std::string large(3'000'000, 'x');
    // A zero byte early in the body shows that its length isn't taken from a terminator.
    large[5] = '\0';
    Server.Answer("201 Created", "made");
    HttpResponse response = AfterRealTime(SendHttp({Server.Url + "/a", {{"Empty", ""}}, large})).Result();
    EXPECT_EQ(Format("{0} {1} [{2}]", response.Status, response.Body, response.Error), "201 made []");
    EXPECT_TRUE(Server.LastRequest().starts_with("POST /a "));
    EXPECT_TRUE(Contains(Server.LastRequest(), "\nEmpty:\n"));
    EXPECT_TRUE(Server.LastRequest().ends_with("\n\n" + large));
}

TEST_F(Http, SilenceEndsAtTheTimeLimitOrWithTheGame) {
    HttpResponse response = AfterRealTime(SystemNetwork().Get(Server.Url, 0.05f)).Result();
    EXPECT_EQ(response.Status, 0);
    EXPECT_EQ(response.Error, "Timeout was reached");

    // A limit of 0 means none, so only cancelling can end this request. The next line first waits
    // until the server has received it.
    Task<HttpResponse> endless = SendHttp({.Url = Server.Url + "/endless", .TimeLimit = 0});
    AfterRealTime(Until([&] { return Contains(Server.LastRequest(), "endless"); }).AsTask()).Forget();
    Loop.Waits().CancelAll();
    EXPECT_EQ(endless.Status(), TaskStatus::Cancelled);
}

TEST_F(Http, ItReadsNoFileAndSmugglesNoHeader) {
    EXPECT_EQ(AfterRealTime(SendHttp({"file:///proc/self/status"})).Result().Body, "");
    // The line break would let one value start a second header, so the request is refused.
    EXPECT_THROW(SendHttp({Server.Url, {{"Name", "a\r\nOther: b"}}}).Result(), std::invalid_argument);
}
