#pragma once

#include "engine/scene/ref.h"
#include "ui/entity/common/common_entity_ui_controller.h"

namespace game {

class MergeCounterViewModel;
class UIViewFactory;
struct GameUISettings;

// Counts the group that a dragged item would merge with.
class MergeCounterEntityUIController final : public CommonEntityUIController {
public:
    MergeCounterEntityUIController(const GameUISettings& settings, UIViewFactory& factory)
        : _settings(settings), _factory(factory) {}

    engine::Task<> Show(GameEntityView* view) override;
    bool Has(const GameEntityView* view) const override;
    engine::Task<> Hide(GameEntityView* view) override;

private:
    const GameUISettings& _settings;
    UIViewFactory& _factory;
    engine::Ref<GameEntityView> _targetEntityView;
    engine::Ref<MergeCounterViewModel> _mergeCounter;  // destroyed with the view that it stands over
};

}  // namespace game
