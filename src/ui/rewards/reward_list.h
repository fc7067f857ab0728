#pragma once

#include <span>
#include <vector>

#include "engine/scene/template.h"
#include "ui/rewards/reward_view_model_behaviour.h"

namespace game {

class IConfigManager;
struct RewardEntry;

using RewardTiles = std::vector<engine::Ref<RewardViewModelBehaviour>>;

// A tile for each reward, below its own object. Its template is ui/rewards.
class RewardList : public engine::Component {
public:
    void Construct(engine::Container& container, IConfigManager& configs);

    // Replaces the rewards that were shown before.
    void Show(std::span<const RewardEntry> rewards);
    RewardViewModelBehaviour& Add(const std::string& rewardId, int amount, RewardRarity rarity = RewardRarity::Common);
    void Clear();
    // The places where their flights start.
    const RewardTiles& Tiles() const { return _tiles; }

    RECORD_FROM(engine::Component, RewardList, _tileTemplate, _crowdedTileTemplate, _popsUp)

private:
    engine::TemplateRef _tileTemplate;
    engine::TemplateRef _crowdedTileTemplate;  // may be null; used when the rewards don't fit across a popup
    bool _popsUp = false;                      // when the window opens, the tiles appear one after another
    engine::Container* _container = nullptr;
    IConfigManager* _configs = nullptr;
    RewardTiles _tiles;
    bool _isCrowded = false;
};

}  // namespace game
