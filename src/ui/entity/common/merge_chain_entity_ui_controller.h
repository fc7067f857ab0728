#pragma once

#include "engine/scene/ref.h"
#include "ui/entity/common/common_entity_ui_controller.h"

namespace game {

class AudioService;
class EntityChainService;
class MergeChainViewModel;
class RewardProcessor;
class UIViewFactory;
struct GameUISettings;

// Shows the chain of the item that is held, and what a chest may hold.
class MergeChainEntityUIController final : public CommonEntityUIController {
public:
    MergeChainEntityUIController(const GameUISettings& settings, UIViewFactory& factory, EntityChainService& chains,
                                 RewardProcessor& rewards, AudioService& audio)
        : _settings(settings), _factory(factory), _chains(chains), _rewards(rewards), _audio(audio) {}

    engine::Task<> Show(GameEntityView* view) override;
    bool Has(const GameEntityView* view) const override;
    engine::Task<> Hide(GameEntityView* view) override;

private:
    const GameUISettings& _settings;
    UIViewFactory& _factory;
    EntityChainService& _chains;
    RewardProcessor& _rewards;
    AudioService& _audio;
    engine::Ref<GameEntityView> _targetEntityView;
    engine::Ref<MergeChainViewModel> _mergeChain;  // destroyed with the view that it stands over
};

}  // namespace game
