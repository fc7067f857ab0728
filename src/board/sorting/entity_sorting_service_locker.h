#pragma once

#include "engine/container/injected.h"

namespace game {

class IClickLimiter;
class IMoveLimiter;
class MapLevelService;
class QuestsDataProvider;
struct SortSettings;

// Magnets can't be used before their quest, while a tutorial guides the player, or in the zoo.
class EntitySortingServiceLocker {
public:
    EntitySortingServiceLocker(QuestsDataProvider& quests, const SortSettings& settings, IMoveLimiter& moves,
                               engine::Lazy<IClickLimiter> clicks, MapLevelService& mapLevels)
        : _quests(quests), _settings(settings), _moves(moves), _clicks(clicks), _mapLevels(mapLevels) {}

    bool IsLocked() const;

private:
    bool IsQuestGiven() const;

    const QuestsDataProvider& _quests;
    const SortSettings& _settings;
    const IMoveLimiter& _moves;
    engine::Lazy<IClickLimiter> _clicks;
    const MapLevelService& _mapLevels;
};

}  // namespace game
