/*
 * Posts a player's profile to the server and waits for the outcome. Save builds the request,
 * leaves the address and signature to Endpoint::Send, logs how it went and turns an error into a
 * ConnectionException. It makes a single attempt, so repeating is up to the caller.
 */
#include "support/legacy_server/data_saver.h"

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "support/server/connection_exception.h"

namespace game::support {

using namespace engine;

Task<> DataSaver::Save(std::string version, std::string uid, std::string profileJson, int timeout) const {
    // The profile must be logged before the request is built, since that moves the text into the
    // body.
    LogInfo(Format("[WWW] Process POST URL={0} version={1} json={2}", _endpoint.Address(), version,
                   WithoutUid(profileJson, uid)));
    HttpRequest request{.Headers = {{"accept", "application/json"},
                                    {"Authorization", "Bearer " + uid},
                                    {"rpc-client-ver", version},
                                    {"Content-Type", "application/json"}},
                        .Body = std::move(profileJson),
                        .TimeLimit = static_cast<float>(timeout)};
    HttpResponse response = co_await _endpoint.Send(std::move(request));
    // An error with status 0 means that no answer came; with another status, such as 500, the
    // server did answer. Only the log tells them apart, as both throw the same type below.
    const char* outcome = response.Error.empty() ? "Success"
                          : response.Status == 0 ? "ConnectionError"
                                                 : "ProtocolError";
    LogInfo(Format("[WWW] Request result: {0}", outcome));
    if (response.Error.empty()) co_return;
    LogError(Format("[WWW] Request error: {0} {1}", response.Error, WithoutUid(response.Body, uid)));
    throw ConnectionException(response.Error);
}

}  // namespace game::support
