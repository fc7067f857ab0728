/*
 * Moves the player's save and profile data between the game and the server. SetSave checks the
 * save before sending it and turns a runtime error into false, while the getters let failures
 * reach the caller.
 */
#include "net/facades/flow_profile_service.h"

#include "engine/log/log.h"
#include "engine/records/data_error.h"
#include "engine/strings/format.h"
#include "engine/text/utf8.h"

namespace game {

using namespace engine;

namespace {

// Throws for a save that could not be downloaded again: it would replace a good one on the server.
void RefuseUnfetchable(const std::string& save) {
    // The limit is 4 * 1024 * 1024 - 5 = 4194299 bytes: a save of exactly that size passes, one of
    // 4194300 throws.
    if (save.size() > FlowProfileService::kLargestSave) {
        throw DataError("the save", Format("{0} bytes are too many to download again", save.size()));
    }
    // Valid text comes back unchanged, so a difference means that the save had invalid bytes.
    if (WithValidUtf8(save) != save) throw DataError("the save", "it isn't UTF-8");
}

}  // namespace

Task<bool> FlowProfileService::SetSave(std::string save, int saveVersion) {
    try {
        // Has to run before the move below, which takes the content out of save.
        RefuseUnfetchable(save);
        DtoSetSave::Request request{std::move(save), saveVersion};
        co_await Execute(std::move(request), ServiceClient.SetSaveAsync);
        co_return true;
    } catch (const std::runtime_error&) {
        LogError("Can't send save to server - bad request: " + DescribeException(std::current_exception()));
        co_return false;
    }
}

Task<std::string> FlowProfileService::GetSave() {
    DtoGetSave::Response response = co_await Execute(NoFields(), ServiceClient.GetSaveAsync);
    co_return std::move(response.Save);
}

Task<DtoGetProfileData::Response> FlowProfileService::GetProfileData() {
    return Execute(NoFields(), ServiceClient.GetProfileDataAsync);
}

}  // namespace game
