#pragma once

#include <string_view>

namespace game {

// Tags that are used outside the triggers themselves. The complete list is in triggers_builder_service.cpp.
struct ActivateableTypeTag {
    static constexpr std::string_view kDate = "Date";
    static constexpr std::string_view kStartTime = "StartTime";
    static constexpr std::string_view kDay = "Day";
    static constexpr std::string_view kEntrancePerDay = "EntrancePerDay";
    static constexpr std::string_view kBindedLiveOps = "BindedLiveOps";

    static constexpr std::string_view kProcessedAtStart[] = {kStartTime, kEntrancePerDay, kDate, kDay};
};

}  // namespace game
