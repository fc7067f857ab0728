/*
 * Sends the application's version to the server and maps the answer to the game's own enum. An
 * answer without a case of its own counts as Invalid, but a request that fails counts as Ok, so an
 * unreachable server doesn't make the version look outdated.
 */
#include "net/facades/flow_update_service.h"

#include "engine/device/device.h"
#include "engine/log/log.h"

namespace game {

using namespace engine;

Task<ValidationResult> FlowUpdateService::CheckVersion() {
    DtoCheckVersionRequest request{std::string(Device::kApplicationVersion)};
    try {
        DtoCheckVersionResponse response = co_await Execute(request, ServiceClient.CheckVersionAsync);
        switch (response.Result) {
            case DtoCheckVersionResponse::DtoCheckResult::Ok: co_return ValidationResult::Ok;
            case DtoCheckVersionResponse::DtoCheckResult::Outdated: co_return ValidationResult::Outdated;
            default: co_return ValidationResult::Invalid;
        }
    } catch (const std::runtime_error&) {
        LogError("Can't validate version - request broken:" + DescribeException(std::current_exception()));
        co_return ValidationResult::Ok;
    }
}

}  // namespace game
