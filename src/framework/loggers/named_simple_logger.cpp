/*
 * Passes a message to the engine's log, with the tag in front, if its level is in the mask. The
 * constructor and SetLogLevel both cut the wanted mask down to the global one, so IsOn needs to
 * check only the result.
 */
#include "framework/loggers/named_simple_logger.h"

#include <utility>

#include "engine/log/log.h"

namespace game {

NamedSimpleLogger::NamedSimpleLogger(std::string tag, LogLevel mask, LogLevel globalMask)
    : _tag(std::move(tag)), _globalLogLevel(globalMask), _logLevel(mask & globalMask) {}

// All (15) under a global mask of WarningAndError (3) gives 15 & 3 = 3, so Info and Debug stay
// off.
void NamedSimpleLogger::SetLogLevel(LogLevel mask) { _logLevel = mask & _globalLogLevel; }

void NamedSimpleLogger::Error(std::string_view message) {
    if (IsOn(LogLevel::Error)) engine::LogError(Tagged(message));
}
void NamedSimpleLogger::Error(const std::exception_ptr& exception) {
    if (IsOn(LogLevel::Error)) engine::LogError(Tagged(engine::FullTextOf(exception)));
}
void NamedSimpleLogger::Info(std::string_view message) {
    if (IsOn(LogLevel::Info)) engine::LogInfo(Tagged(message));
}
void NamedSimpleLogger::Debug(std::string_view message) {
    if (IsOn(LogLevel::Debug)) engine::LogInfo(Tagged(message));
}
void NamedSimpleLogger::Warning(std::string_view message) {
    if (IsOn(LogLevel::Warning)) engine::LogWarning(Tagged(message));
}

std::string NamedSimpleLogger::Tagged(std::string_view message) const {
    std::string text;
    // The 4 extra characters are the two brackets, the colon and the space.
    text.reserve(_tag.size() + message.size() + 4);
    return text.append("[").append(_tag).append("]: ").append(message);
}

}  // namespace game
