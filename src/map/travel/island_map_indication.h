/*
 * Declares the indication for event islands and its two concrete maps, which differ only in the
 * MapID they return.
 */
#pragma once

#include "map/travel/base_map_indication.h"

namespace game {

class IBattlePassService;
class ILiveOpsIslandsService;

// For an event's island, only rewards in its pass count.
class IslandMapIndication : public BaseMapIndication {
public:
    IslandMapIndication(MapIndicationSources& sources, IBattlePassService& battlePass, ILiveOpsIslandsService& islands)
        : BaseMapIndication(sources), _battlePass(battlePass), _islands(islands) {}

    // Replaces the base rule completely, so required level, progress and free items have no
    // effect. The base still follows the shop, so IndicationUpdated can be raised without a change
    // in this result.
    bool HasIndication() override;

private:
    IBattlePassService& _battlePass;
    ILiveOpsIslandsService& _islands;
};

class StableMapIndication final : public IslandMapIndication {
public:
    using IslandMapIndication::IslandMapIndication;
    std::string_view MapID() const override { return Constants::kStableMap; }
};

class ArchivesMapIndications final : public IslandMapIndication {
public:
    using IslandMapIndication::IslandMapIndication;
    std::string_view MapID() const override { return Constants::kArchivesMap; }
};

}  // namespace game
