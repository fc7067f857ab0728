#pragma once

#include <span>
#include <vector>

#include "engine/binding/property.h"
#include "engine/motion/tween.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class CanvasGroup;
}

namespace game {

// A short text over the machine: it rises, stays for a moment and fades.
class DovoredoVaruBubbleViewModel final : public ViewModelBehaviour {
public:
    engine::Property<int> Count{this};

    void Show();
    void Show(int count);

    BOUND(Count)
    RECORD_FROM(ViewModelBehaviour, DovoredoVaruBubbleViewModel, _canvasGroup, _staySeconds)

private:
    engine::Ref<engine::CanvasGroup> _canvasGroup;
    float _staySeconds = 0.5f;
    engine::Tween _showing;
};

class DovoredoVaruBubbleManager final : public engine::Component {
public:
    void ShowMultiplierBubble(int multiplier) { _multiplier->Show(multiplier); }
    void ShowAutoScrollOnBubble() { _autoOn->Show(); }
    void ShowAutoScrollOffBubble() { _autoOff->Show(); }
    void ShowNoCurrencyBubble() { _noCurrency->Show(); }
    // There is a count for each reel; in a combo the first count is for all of them.
    void ShowRewardsBubbles(bool isCombo, bool hasFreeSpins, std::span<const int> counts);

    RECORD_FROM(engine::Component, DovoredoVaruBubbleManager, _multiplier, _autoOn, _autoOff, _noCurrency, _rewards,
                _freeSpins, _combo)

private:
    using Bubble = engine::Ref<DovoredoVaruBubbleViewModel>;

    Bubble _multiplier, _autoOn, _autoOff, _noCurrency;
    std::vector<Bubble> _rewards;  // one for each reel
    Bubble _freeSpins, _combo;
};

}  // namespace game
