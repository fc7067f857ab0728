#pragma once

#include <string>
#include <vector>

#include "engine/scene/template.h"
#include "features/progression/items_book/ui/chain_item_view_model.h"

namespace game {

class EntityChainService;
class ExplorationRewardActions;
class IConfigManager;
class ITwistedParkVariantService;

// An item that earns points, with their number. If the gift for finding it waits, it lies on top.
class ParkExplorationItemViewModel final : public BaseChainItemViewModel {
    RECORD_FROM(BaseChainItemViewModel, ParkExplorationItemViewModel)
};

// Lists what earns points in the park's event.
class ParkHealingExplorationProgressViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> FinalItemIcon{this};

    void Construct(ITwistedParkVariantService& variants, EntityChainService& chains, IConfigManager& configs,
                   ExplorationRewardActions& finds, engine::Container& container);
    void Fill();
    void Clear();

    BOUND(FinalItemIcon)
    RECORD_FROM(ViewModelBehaviour, ParkHealingExplorationProgressViewModel, itemTemplate, _container)

private:
    void OnRewardItemClicked(BaseChainItemViewModel& item);

    engine::TemplateRef itemTemplate;
    engine::Ref<engine::Object> _container;

    const ITwistedParkVariantService* _variants = nullptr;
    const EntityChainService* _chains = nullptr;
    const IConfigManager* _configs = nullptr;
    ExplorationRewardActions* _finds = nullptr;
    engine::Container* _injector = nullptr;
    std::vector<engine::Ref<ParkExplorationItemViewModel>> _items;
};

}  // namespace game
