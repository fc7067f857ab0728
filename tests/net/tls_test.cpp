/*
 * Checks that game and server accept each other only with certificates from the expected authority
 * and for the right host name. Two independent sets of keys are made with the openssl command, and
 * each login mixes the authority that the game trusts with the client certificate that it shows.
 */
#include "net/log_in/i_authentication_service.h"
#include "net/online_fixture.h"

// gRPC's resolver library leaks a few bytes for every name that it looks up.
extern "C" const char* __lsan_default_suppressions() { return "leak:libcares.so"; }

namespace game {
namespace {

using namespace engine;

// Creates the keys of an authority, a server called localhost and a client.
struct Keys : TemporaryFolder {
    Keys() {
        std::string make = "openssl req -x509 -newkey ec -pkeyopt ec_paramgen_curve:P-256 -nodes -days 2 ";
        std::string leaf = make + "-CA ca.crt -CAkey ca.key -addext basicConstraints=CA:FALSE ";
        // The authority comes first because it signs the other two. Joining with && stops at the
        // first failure, which then becomes the exit status.
        std::string script = Join(
            std::vector<std::string>{
                "cd " + Path().string(), make + "-subj /CN=authority -keyout ca.key -out ca.crt",
                leaf + "-subj /CN=localhost -addext subjectAltName=DNS:localhost -keyout server.key -out server.crt",
                leaf + "-subj /CN=game -keyout client.key -out client.crt"},
            " 2>/dev/null && ");
        if (std::system((script + " 2>/dev/null").c_str()) != 0) throw std::runtime_error("openssl has failed");
    }
};

TEST(Tls, BothSidesMustShowTheRightCertificate) {
    Keys ours, foreign;
    DevServer server;
    server.Start({}, {"--keys", ours.Path()});
    auto logsIn = [&](const std::string& host, const Keys& trusted, const Keys& shown) {
        TemporaryFolder data, keys;
        copy_file(trusted.Path() / "ca.crt", keys.Path() / "ca.crt");
        for (auto file : {"client.crt", "client.key"}) copy_file(shown.Path() / file, keys.Path() / file);
        GameRun game({.DataFolder = data.Path(), .Server = {server.Address(host), keys.Path()}});
        game.Load();
        return game.Get<IAuthenticationService>().IsLoggedIn();
    };
    EXPECT_FALSE(logsIn("localhost", foreign, ours));
    EXPECT_FALSE(logsIn("localhost", ours, foreign));
    // The keys match, but the server's certificate names only localhost, so reaching it by its
    // number must fail.
    EXPECT_FALSE(logsIn("127.0.0.1", ours, ours));
    // Has to stand before the login that succeeds: none of the refused ones got as far as a call.
    EXPECT_EQ(server.Calls(), "");
    EXPECT_TRUE(logsIn("localhost", ours, ours));
}

}  // namespace
}  // namespace game
