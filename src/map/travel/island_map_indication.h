#pragma once

#include "map/travel/base_map_indication.h"

namespace game {

class IBattlePassService;
class ILiveOpsIslandsService;

// An event's island calls the player only while its pass has rewards to collect.
class IslandMapIndication : public BaseMapIndication {
public:
    IslandMapIndication(MapIndicationSources& sources, IBattlePassService& battlePass, ILiveOpsIslandsService& islands)
        : BaseMapIndication(sources), _battlePass(battlePass), _islands(islands) {}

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
