/*
 * Posts the content set before and reports the outcome as text. Process throws only if no answer
 * came; a refusal is logged and returns the answer's head in place of its body, so callers can't
 * tell it from success by an exception.
 */
#include "support/legacy_server/json_uploader.h"

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "support/server/connection_exception.h"

namespace game::support {

using namespace engine;

namespace {

// The words of the status line without spaces, such as "NotFound". Without any, the number.
std::string StatusNameOf(const HttpResponse& response) {
    // "HTTP/1.1 404 Not Found" splits into four words, and those from the third on give
    // "NotFound". "HTTP/2 404" has only two, so the number is used.
    std::vector<std::string> words = Split(Trimmed(Split(response.Head, '\n').front()), ' ');
    return words.size() > 2 ? Join(std::span(words).subspan(2), "") : ToText(response.Status);
}

}  // namespace

Task<std::string> JsonUploader::Process() const {
    LogInfo(Format("[WWW] Process upload URL={0}, content={1}", _endpoint.Address(), _content));
    // The content is copied, not moved, so the uploader still has it for another call.
    HttpRequest request{
        .Headers = {{"Accept", "application/json"}, {"Content-Type", "application/json; charset=utf-8"}},
        .Body = _content,
        .TimeLimit = 100};
    HttpResponse response = co_await _endpoint.Send(std::move(request));
    // Status 0 means that there was no answer. The failure is logged before it's thrown, so it's
    // on record even if nobody awaits the task.
    if (response.Status == 0) {
        ConnectionException failure(response.Error);
        LogException(std::make_exception_ptr(failure));
        throw failure;
    }
    LogInfo(Format("[WWW] status={0}", StatusNameOf(response)));
    if (response.Error.empty()) co_return std::move(response.Body);
    LogError("[WWW] Upload refused: " + response.Error);
    co_return std::move(response.Head);
}

}  // namespace game::support
