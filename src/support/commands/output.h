#pragma once

#include <cstdint>
#include <exception>

#include "engine/records/describe.h"

namespace game::support {

// Values from 1 to 254 are defined by each command.
using ResultCode = uint8_t;

namespace Results {
inline constexpr ResultCode kDone = 0;
inline constexpr ResultCode kNumberOfAttemptsExceeded = 255;
}  // namespace Results

enum class Status { Complete, Canceled, Aborted };
ENUM_NAMES(Status, Complete, Canceled, Aborted)

// How one run of a command has ended.
struct Output {
    support::Status Status = Status::Complete;
    ResultCode Result = Results::kDone;  // 0 unless the command has completed
    std::exception_ptr Exception;        // why it was aborted
};

}  // namespace game::support
