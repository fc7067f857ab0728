#include <cmath>

#include "engine/scene/define_component.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/scroll_view.h"
#include "features/progression/battle_pass/ui/battle_pass_view_model.h"
#include "features/progression/battle_pass/ui/cards/battle_pass_level_view_model.h"

namespace game {

using namespace engine;

// Runs the effects only of those cards that are in sight.
class BattlePassLevelEffectSwitcher final : public Component {
    RECORD_FROM(Component, BattlePassLevelEffectSwitcher, _battlePassViewModel, _scroll)

private:
    void OnCreated() override {
        _scroll->Scrolled.Add(*this, [this](Vector2) { SwitchEffects(); });
    }

    void SwitchEffects() const {
        Rect viewport = _scroll->Viewport->ScreenRect();
        for (const auto& card : _battlePassViewModel->Levels()) {
            float fromMiddle = Frame::Of(card->Owner()).ScreenRect().Center().X - viewport.Center().X;
            card->EnableEffects = std::abs(fromMiddle) < viewport.Size().X / 2;
        }
    }

    Ref<BattlePassViewModel> _battlePassViewModel;
    Ref<ScrollView> _scroll;
};

}  // namespace game

DEFINE_COMPONENT(game::BattlePassLevelEffectSwitcher)
