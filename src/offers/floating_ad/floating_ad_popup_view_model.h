#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/binding/property.h"
#include "engine/events/event.h"
#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "ui/view_models/view_model_behaviour.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class AdButton;
class IConfigManager;
class IFloatingAd;
struct GameEntityConfig;

// One reward, with the ad that pays for it.
class FloatingAdElementViewModel final : public ViewModelBehaviour {
public:
    engine::Ref<AdButton> adButton;
    std::string RewardId;  // empty while the slot is hidden
    engine::Property<std::string> RewardName{this};
    engine::Property<std::string> RewardIconPath{this};
    engine::Event<FloatingAdElementViewModel&> BuyClicked;

    // Without a reward the slot is hidden.
    void SetData(const GameEntityConfig* reward);
    void Buy() { BuyClicked(*this); }

    BOUND(RewardName, RewardIconPath, Buy)
    RECORD_FROM(ViewModelBehaviour, FloatingAdElementViewModel, adButton)
};

// The rewards of a floating that carries an ad. The floating stands still while this window is open.
class FloatingAdPopupViewModel final : public AnimatedWindowBase {
public:
    void Construct(IConfigManager& configs) { _configs = &configs; }
    void SetView(std::shared_ptr<IFloatingAd> view);

    RECORD_FROM(AnimatedWindowBase, FloatingAdPopupViewModel, elements)

private:
    void OnCreated() override;
    void OnWindowClose() override;
    void Buy(FloatingAdElementViewModel& slot);

    std::vector<engine::Ref<FloatingAdElementViewModel>> elements;
    const IConfigManager* _configs = nullptr;
    std::shared_ptr<IFloatingAd> _view;
};

}  // namespace game
