#include "support/commands/retrying_commands.h"

namespace game::support {

using namespace engine;

Task<ResultCode> RunAttempts(std::function<Task<ResultCode>(int)> attempt, std::function<Task<bool>(int)> isAvailable) {
    for (int number = 1;; ++number) {
        try {
            co_return co_await attempt(number);
        } catch (const AttemptFailedException&) {
        }
        bool mayGoOn = co_await isAvailable(number + 1);
        if (!mayGoOn) co_return Results::kNumberOfAttemptsExceeded;
    }
}

}  // namespace game::support
