/*
 * Fetches a player's profile and the config changes with one request and turns the answer into a
 * DownloadedData. The longer Download sets up a ConfigPatcher, sends its cached epoch through the
 * other overload, checks the answer for an error and lets the patcher apply the changes to the
 * shipped config. A failed request throws a ConnectionException, while an error reported within an
 * answer throws a runtime_error.
 */
#include "support/legacy_server/data_downloader.h"

#include "engine/json/json.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/utils/class_name.h"
#include "support/legacy_server/config_patcher.h"
#include "support/server/connection_exception.h"

namespace game::support {

using namespace engine;

namespace {

// Text is returned without quotes, anything else as its JSON, so an id may be sent as "7" or as 7.
std::string PlainTextOf(const Json& value) { return value.IsText() ? value.AsText() : value.ToText(); }

// Writes each member and each element on its own line, indented by two spaces for each level.
std::string Indented(const Json& value, const std::string& margin = "\n") {
    // The margin is a line break plus the indent of the current level. For {"a":[1]}, the member
    // is indented by two spaces and the 1 by four. The closing bracket takes the outer margin,
    // which lines it up with the line that opened it.
    std::string inner = margin + "  ";
    std::vector<std::string> lines;
    if (value.IsList()) {
        for (const Json& element : value.AsList()) lines.push_back(inner + Indented(element, inner));
    } else if (value.IsObject()) {
        for (const auto& [name, member] : value.AsObject()) {
            lines.push_back(inner + Json(name).ToText() + ": " + Indented(member, inner));
        }
    }
    // Plain values, and also empty lists and objects, stay on one line.
    if (lines.empty()) return value.ToText();
    return (value.IsList() ? "[" : "{") + Join(lines, ",") + margin + (value.IsList() ? "]" : "}");
}

}  // namespace

Task<DownloadedData> DataDownloader::Download(std::string uid, IConfigContent& defaultConfig, std::string version,
                                              int timeout) const {
    const IConfigFormat& format = _format;
    // The patcher comes before the request because the request must tell the epoch of the cache.
    // It lives in the coroutine's frame until the answer has been applied.
    ConfigPatcher patcher(defaultConfig, format, _cacheFolder);
    std::string body = co_await Download(uid, patcher.Epoch(), version, timeout);
    LogInfo("[WWW] receive response=" + WithoutUid(body, uid));

    const Json answer = Json::Parse(body);
    const Json* error = answer.Find("error");
    // A missing error, null and "" all mean success. Null needs its own test, as its plain text
    // wouldn't be empty.
    if (error && !error->IsNull() && !PlainTextOf(*error).empty()) {
        throw std::runtime_error(WithoutUid(PlainTextOf(*error), uid));
    }
    const Json& data = answer.At("data");
    DownloadedData downloaded{PlainTextOf(data.At("playerId")), Indented(data.At("jsonSettings").AsObject())};
    // The delta is read in full before the patcher runs, so an answer that lacks one of its lists
    // throws while the cache is still untouched.
    DownloadConfig delta = DownloadConfig::Read(data.At("config"), format);
    LogInfo(Format("[WWW] parsed response: playerId={0}; config={1}", WithoutUid(downloaded.PlayerId, uid),
                   FullClassName(typeid(delta))));
    downloaded.Config = co_await patcher.ProcessResponse(std::move(delta));
    co_return downloaded;
}

Task<std::string> DataDownloader::Download(std::string uid, int epoch, std::string version, int timeout) const {
    LogInfo(Format("[WWW] Process GET URL={0} version={1} epoch={2}", _endpoint.Address(), version, epoch));
    // The user id serves as the bearer token. The address and the signature are missing here
    // because Endpoint::Send adds them.
    HttpRequest request{.Headers = {{"rpc-client-ver", version},
                                    {"Authorization", "Bearer " + uid},
                                    {"accept", "application/json"},
                                    {"clientEpoch", ToText(epoch)}},
                        .TimeLimit = static_cast<float>(timeout)};
    HttpResponse response = co_await _endpoint.Send(request);
    if (response.Error.empty()) co_return std::move(response.Body);
    // The body is logged here because the exception carries only the error's text.
    LogError("[WWW] " + WithoutUid(response.Body, uid));
    LogError("[WWW] Error: " + response.Error);
    throw ConnectionException(response.Error);
}

}  // namespace game::support
