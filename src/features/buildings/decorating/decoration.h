#pragma once

#include <algorithm>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/records/describe.h"
#include "save/config/world/player_configs.h"
#include "save/sections/decorating_data.h"

namespace game {

// One look, together with its record in the save.
struct Decoration {
    const DecorationConfig* Config = nullptr;
    std::shared_ptr<DecorationData> Data = {};  // null until the look is unlocked or chosen for the first time

    bool IsOpen() const { return Data && Data->IsOpen; }
    bool IsActive() const { return Data && Data->IsActive; }
    bool IsNew() const { return Data && Data->IsNew; }
    bool IsDefault() const { return Config->IsDefault; }

    RECORD(Decoration, Data)
};

// Before the id of a group, this makes the key of its name.
inline constexpr std::string_view kDecorationGroupText = "decor_labl_";

// All looks of one place or neighbour. Only one of them is shown.
struct DecorationGroup {
    std::string Id;
    DecorationTag Tag{};
    std::vector<Decoration> Decorations = {};

    // Null when there is none.
    const Decoration* FirstDefault() const {
        auto found = std::ranges::find_if(Decorations, &Decoration::IsDefault);
        return found == Decorations.end() ? nullptr : &*found;
    }
};

}  // namespace game
