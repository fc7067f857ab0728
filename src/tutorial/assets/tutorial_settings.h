#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/records/describe.h"
#include "tutorial/assets/tutorial_info.h"

namespace game {

// The tutorials of one map. While it is loaded, no others are started or resumed.
struct TutorialSettings {
    // Values of MapID that aren't the id of a map.
    static constexpr std::string_view kEventIslands = "LiveOpsIsland";
    static constexpr std::string_view kFindTutorials = "FindTutorials";

    std::string MapID;
    bool TutorialEnabled = true;
    std::string InitTutorialID;  // starts when the map is loaded
    std::vector<TutorialRef> Tutorials;
    RECORD(TutorialSettings, MapID, TutorialEnabled, InitTutorialID, Tutorials)

    // Null when it has none of that id.
    const TutorialInfo* Find(std::string_view id) const;
};

}  // namespace game
