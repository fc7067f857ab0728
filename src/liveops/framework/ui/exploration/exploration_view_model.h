#pragma once

#include <span>
#include <vector>

#include "engine/scene/template.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class EntityChainService;
class ExplorationItemViewModel;
class IConfigManager;
struct EntityChainConfig;

// An event's chain as a row of stickers, but for the last item. Its template is windows/live_ops/exploration.
class ExplorationViewModel final : public ViewModelBehaviour {
public:
    void Construct(EntityChainService& chains, IConfigManager& configs, engine::Container& container);

    // Adds stickers to those that are there. Where "costs" has no entry, a sticker shows no number.
    void Fill(const EntityChainConfig& chain, const engine::TemplateRef& sticker,
              std::span<const int> costPerLevel = {});
    void Clear();

    RECORD_FROM(ViewModelBehaviour, ExplorationViewModel, _stickersParent, _openDelay)

private:
    engine::Ref<engine::Object> _stickersParent;
    float _openDelay = 0.25f;  // from one sticker's tearing to the next

    const EntityChainService* _chains = nullptr;
    const IConfigManager* _configs = nullptr;
    engine::Container* _container = nullptr;
    std::vector<engine::Ref<ExplorationItemViewModel>> _stickers;
};

}  // namespace game
