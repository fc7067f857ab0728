/*
 * Passes the messages of ILogger on to the engine's log, with the tag in brackets: "Mail" and
 * "sent" give "[Mail] sent".
 */
#pragma once

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "support/common/i_logger.h"

namespace game::net {

// Writes the messages of the calls into the engine's log.
class Logger final : public ILogger {
public:
    // Utils::LogException writes failed calls through this method, so they show as information,
    // not as errors.
    void Debug(std::string_view logTag, std::string_view message) override {
        engine::LogInfo(engine::Format("[{0}] {1}", logTag, message));
    }
    void Error(std::string_view logTag, std::string_view message) override {
        engine::LogError(engine::Format("[{0}] {1}", logTag, message));
    }
    void LogException(const std::exception_ptr& exception) override { engine::LogException(exception); }
};

}  // namespace game::net
