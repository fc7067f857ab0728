#pragma once

#include <algorithm>
#include <memory>
#include <string>
#include <vector>

#include "engine/records/describe.h"
#include "save/config/world/player_configs.h"
#include "save/sections/decorating_data.h"

namespace game {

// One look, and what the save says of it.
struct Decoration {
    const DecorationConfig* Config = nullptr;
    std::shared_ptr<DecorationData> Data = {};  // none until it is first opened or equipped

    bool IsOpen() const { return Data && Data->IsOpen; }
    bool IsActive() const { return Data && Data->IsActive; }
    bool IsNew() const { return Data && Data->IsNew; }
    bool IsDefault() const { return Config->IsDefault; }

    RECORD(Decoration, Data)
};

// The looks of one place or neighbour. One of them is shown at a time.
struct DecorationGroup {
    std::string Id;
    DecorationTag Tag{};
    std::vector<Decoration> Decorations = {};

    // Null when it has none.
    const Decoration* FirstDefault() const {
        auto found = std::ranges::find_if(Decorations, &Decoration::IsDefault);
        return found == Decorations.end() ? nullptr : &*found;
    }
};

}  // namespace game
