#include "liveops/framework/ui/exploration/exploration_view_model.h"

#include "board/chains/entity_chain_service.h"
#include "engine/scene/define_component.h"
#include "liveops/framework/ui/exploration/exploration_item.h"
#include "save/config/world/chain_configs.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::ExplorationViewModel)

namespace game {

using namespace engine;

void ExplorationViewModel::Construct(EntityChainService& chains, IConfigManager& configs, Container& container) {
    _chains = &chains;
    _configs = &configs;
    _container = &container;
}

void ExplorationViewModel::Fill(const EntityChainConfig& chain, const TemplateRef& sticker,
                                std::span<const int> costPerLevel) {
    float delay = 0;
    for (size_t i = 0; i + 1 < chain.Entities.size(); ++i) {
        const std::string& id = chain.Entities[i];
        auto& item =
            sticker->CopyAs<ExplorationItemViewModel>({.Parent = _stickersParent.Get(), .Injector = _container});
        _stickers.emplace_back(&item);
        item.ID = id;
        item.Icon = IconPathOf(*_configs, id);
        item.Reward = i < costPerLevel.size() ? costPerLevel[i] : 0;
        item.IsLast = i + 2 == chain.Entities.size();
        bool isExplored = _chains->IsEntityExplored(id), isCollected = _chains->IsEntityCollected(id);
        item.Setup(isExplored, isCollected, delay);
        if (isExplored && !isCollected) delay += _openDelay;
    }
}

void ExplorationViewModel::Clear() {
    for (const auto& sticker : std::exchange(_stickers, {})) sticker->Owner().Destroy();
}

}  // namespace game
