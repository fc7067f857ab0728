#include "ui/windows/subject.h"

#include "save/sections/player_data.h"

namespace game {

Subject ThisMap(const PlayerDataProvider& player) {
    if (!player.Data) return {};
    return [&player, map = player.Data->MapLevelId] {
        return player.Data->MapLevelId == map ? Presence::Here : Presence::Elsewhere;
    };
}

}  // namespace game
