/*
 * Tests the client of the older server over real HTTP against a local server with prepared
 * answers. A load sends the epoch of the cached config, applies the patch it receives to the
 * shipped config, and stores the result as the new cache; a failed load must leave that cache
 * alone. Saving a profile and uploading a config are checked by the request that arrives and by
 * the log. The player's id must stay out of the log in loads and saves alike.
 */
#include "engine/tasks/wait.h"
#include "save/config/config_format.h"
#include "save/config/config_serializer.h"
#include "support/engine_fixture.h"
#include "support/http_server.h"
#include "support/legacy_server/config_sources.h"
#include "support/legacy_server/config_uploader.h"
#include "support/legacy_server/connection.h"
#include "support/server/connection_exception.h"

namespace game::support {
namespace {

using namespace engine;

class LegacyClient : public EngineTest {
protected:
    static constexpr char kUid[] = "uid-4711";

    static std::string Records(std::string_view ids) {
        std::vector<std::string> records;
        // Each letter becomes one record with that letter as its id, so "abc" gives three records
        // and their order can be read off.
        for (char id : ids)
            records.push_back(Format(R"({{"$type":"GameFramework.Core.Configs.MetaConfig, Game","Id":"{0}"}})", id));
        return "[" + Join(records, ",") + "]";
    }
    static std::string Patch(int epoch, std::string_view deleted, std::string_view added) {
        // The id is also placed inside the profile, so a log that quoted the answer's body would
        // give itself away in the checks for kUid.
        return Format(
            R"({{"error": null, "data": {{"playerId": "{0}", "jsonSettings": {{"owner": "{0}", "bag": [1, {{}}]}},
                          "config": {{"epoch": {1}, "deletedEntitiesUuids": [{2}], "newEntities": {3}}}}}}})",
            kUid, epoch, deleted, added);
    }
    // The answers come over a socket, so the loop has to run in real time here.
    Task<DownloadedData> Load() { return AfterRealTime(Client.Load(Shipped, kUid)); }
    std::string HeaderOf(std::string_view name) {
        for (const std::string& line : Split(Server.LastRequest(), '\n')) {
            // The name must match in case, and the two characters skipped after it are the colon
            // and the space.
            if (line.starts_with(Format("{0}: ", name))) return line.substr(name.size() + 2);
        }
        return "none";
    }
    std::string Cache() const { return ReadFile(Data.Path() / "legacy/savedConfig.json").value_or("none"); }

    HttpServer Server;
    ConfigFormat Form;
    // Built with Form, and Client uses Form and Server in turn, so these members must keep their
    // order.
    JsonConfig Shipped = JsonConfig::FromJson(Form, Records("abc"));
    Connection Client{{.serverUrl = Server.Url, .secretKey = "key"}, Form, Engine.Project().Resolve<DataFolder>()};
};

TEST_F(LegacyClient, APatchAppliesToTheShippedConfigAndIsCached) {
    Server.Answer("200 OK", Patch(5, R"("b", "a")", Records("ad")));
    DownloadedData data = Load().Result();
    // Deletions come before additions: abc without a and b leaves c, then a and d are appended,
    // giving "cad".
    EXPECT_EQ(Form.WriteJson(data.Config), Records("cad"));
    EXPECT_EQ(data.PlayerId, kUid);
    EXPECT_EQ(data.ProfileJson, "{\n  \"owner\": \"uid-4711\",\n  \"bag\": [\n    1,\n    {}\n  ]\n}");
    EXPECT_TRUE(Server.LastRequest().starts_with("GET /profile/get_profile_data "));
    // The epoch is 0 while there is no cache, so the expected text is the id "uid-4711" followed
    // directly by "0".
    EXPECT_EQ(HeaderOf("Authorization") + HeaderOf("clientEpoch"), "Bearer uid-47110");
    EXPECT_EQ(HeaderOf("x-signature"), ToSignature(HeaderOf("x-request-uuid"), "key"));

    Server.Answer("200 OK", Patch(7, "", Records("e")));
    // The patch is applied to the shipped records, not to the cached ones: the result is "abce",
    // not "cade". The cache does supply the epoch 5 that was sent.
    EXPECT_EQ(Form.WriteJson(Load().Result().Config), Records("abce"));
    EXPECT_EQ(HeaderOf("clientEpoch"), "5");
    // The config is stored as a string inside the JSON, so its quotes are escaped a second time.
    EXPECT_EQ(Cache(), R"({"Epoch":7,"_json":)" + Json(Records("abce")).ToText() + "}\n");
    std::string log = Log.Take();
    EXPECT_TRUE(Contains(log, "[WWW] config has different epoch: 7. Current: 5"));
    EXPECT_FALSE(Contains(log, kUid));
}

TEST_F(LegacyClient, ARefusalOrABadAnswerLeavesTheCache) {
    std::string good = Patch(5, "", Records("d"));
    Server.Answer("200 OK", good);
    // Fills the cache first, so that each failure below has something it could damage.
    Load().Result();
    std::string cache = Cache();
    const std::tuple<std::string, std::string, size_t, std::string> cases[] = {
        {"403 Forbidden", kUid, 0, "ConnectionException: HTTP/1.1 403 Forbidden"},
        {"200 OK", Patch(6, "", "[]"), 10, "ConnectionException: Transferred a partial file"},
        {"200 OK", good.substr(0, 80), 0, "DataError"},
        {"200 OK", R"({"error": "banned"})", 0, "runtime_error: banned"},
        {"200 OK", Patch(6, "", "null"), 0, "DataError"},
        {"200 OK", Patch(6, "", R"([{"$type": "PlayerData, Game"}])"), 0, "DataError"},
        {"200 OK", Replaced(good, "jsonSettings", "other"), 0, "DataError"}};
    for (const auto& [status, body, missing, failure] : cases) {
        Server.Answer(status, body, missing);
        std::string found = DescribeException(Load().Failure());
        EXPECT_TRUE(Contains(found, failure)) << found;
        EXPECT_EQ(Cache(), cache);
    }
    EXPECT_FALSE(Contains(Log.Take(), kUid));
}

TEST_F(LegacyClient, ADamagedCacheIsNone) {
    // The outer JSON is valid and only the config within is broken. The epoch must then be dropped
    // as well: sending 5 would ask for a patch to a config the client no longer has.
    Data.Write("legacy/savedConfig.json", R"({"Epoch":5,"_json":"[)");
    Server.Answer("200 OK", Patch(5, "", "[]"));
    EXPECT_EQ(Load().Result().Config.size(), 3u);
    EXPECT_EQ(HeaderOf("clientEpoch"), "0");
    EXPECT_EQ(Json::Parse(Cache()).At("Epoch").AsInteger(), 5);
}

TEST_F(LegacyClient, AProfileIsPostedAsItIs) {
    auto save = [this] {
        return DescribeException(AfterRealTime(Client.Save(R"({ "owner": "uid-4711" })", kUid)).Failure());
    };
    Server.Answer("200 OK", "");
    EXPECT_EQ(save(), "no exception");
    EXPECT_TRUE(Server.LastRequest().starts_with("POST /profile/set_json_settings "));
    // The blanks inside the braces survive, which shows that the text is sent as given and not
    // parsed and written again.
    EXPECT_TRUE(Server.LastRequest().ends_with("\n\n{ \"owner\": \"uid-4711\" }"));
    EXPECT_EQ(HeaderOf("Content-Type"), "application/json");

    Server.Answer("500 Broken", "full");
    // The server's text "full" goes to the log only; the exception carries just the status line.
    EXPECT_EQ(save(), "game::ConnectionException: HTTP/1.1 500 Broken");
    Server.Stop();
    // A server that cannot be reached gives the same type of exception as a refusal, so callers
    // need to catch only one.
    EXPECT_TRUE(save().starts_with("game::ConnectionException"));
    std::string log = Log.Take();
    EXPECT_TRUE(Contains(log, "ProtocolError\nerror: [WWW] Request error: HTTP/1.1 500 Broken full\n"));
    EXPECT_FALSE(Contains(log, kUid));
}

TEST_F(LegacyClient, AConfigIsUploadedAndARefusalIsAnErrorInTheLog) {
    BinaryConfig config(Form, ConfigSerializer::Serialize(Form.ReadJson(Records("a"))));
    ConfigUploader uploader({Server.Url, "bin_config/update", "key"}, Form);
    Server.Answer("404 Not Found", "");
    // A refused upload still ends as Done. The log is the only place where the refusal shows.
    EXPECT_EQ(AfterRealTime(uploader.Upload(config, "why", "2", false, "")).Status(), TaskStatus::Done);
    // The config is written out as JSON although it was given in binary form. An empty group
    // becomes "*", and "primary" is left out when false.
    EXPECT_EQ(Split(Server.LastRequest(), '\n').back(),
              R"({"version":"2","comment":"why","platform":"*","abGroupName":"*","config":)" + Records("a") + "}");
    EXPECT_EQ(HeaderOf("Authorization"), "none");
    EXPECT_TRUE(Contains(Log.Take(),
                         "[WWW] status=NotFound\nerror: [WWW] Upload refused: HTTP/1.1 404 Not Found\n"
                         "warning: [WWW] upload result: HTTP/1.1 404 Not Found"));

    Server.Answer("200 OK", "stored");
    // This call returns nothing to wait for, and the connection is a temporary, so the end of the
    // upload is awaited through the log. The empty comment is left out of the request.
    ConfigUploadConnection(Server.Url, "key", Form).UploadConfig("", config, "3", true, "b");
    // Each look empties the log, so the message has to be found in the same look that takes it.
    AfterRealTime(Until([this] { return Contains(Log.Take(), "upload result: stored"); }).AsTask()).Forget();
    EXPECT_TRUE(Contains(Server.LastRequest(), R"({"primary":true,"version":"3","platform":"*","abGroupName":"b",)"));
}

}  // namespace
}  // namespace game::support
