/*
 * Joins the symbols of a reel to the drum that turns them. Init hands over the pictures in the
 * order of _slots, so a position in _slots is also the index that the animator spins to. While the
 * reel moves, its speed decides on the blur; when it stops, the blur is cleared and the owner is
 * called.
 */
#include "liveops/events/sweets/ui/reels/dovoredo_varu_line_view_model.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/main_event_configs.h"

DEFINE_COMPONENT(game::DovoredoVaruSlotViewModel)
DEFINE_COMPONENT(game::DovoredoVaruLineViewModel)

namespace game {

using namespace engine;

void DovoredoVaruSlotViewModel::ShowImage(const std::string& path) {
    // BlurredImage is computed from Image and has no property of its own, so its bindings must be
    // told of the change here.
    if (Image.Set(path)) OnPropertyChanged("BlurredImage");
}

void DovoredoVaruSlotViewModel::PlayWin(bool isCombo) { _animator->Play(isCombo ? "Shine" : "Bounce"); }

void DovoredoVaruSlotViewModel::Blur(bool isBlurred) {
    // A symbol that is blurred again has finished showing its win.
    if (IsBlurred.Set(isBlurred) && isBlurred) _animator->Play("Idle");
}

void DovoredoVaruLineViewModel::Init(std::function<void()> onFinish) {
    _onFinish = std::move(onFinish);
    std::vector<Ref<Object>> pictures;
    for (const auto& slot : _slots) {
        // A symbol without a config keeps its picture but still takes its place on the drum, so
        // the indices stay in step.
        if (const auto* symbol = _configs->Get<DovoredoVaruRewardConfig>(slot->Symbol))
            slot->ShowImage(symbol->IconPath);
        pictures.emplace_back(&slot->Owner());
    }
    _animator->Init(std::move(pictures));
    Blur(false);
}

void DovoredoVaruLineViewModel::SpinTo(const std::string& symbol, SpinAnimationType type, float pause) {
    auto slot = std::ranges::find_if(_slots, [&symbol](const auto& it) { return it->Symbol == symbol; });
    // Thrown before anything changes, so the reel keeps its last symbol.
    if (slot == _slots.end()) throw std::out_of_range(Owner().Name + " has no symbol " + symbol);
    _shown = *slot;
    _animator->SpinTo(static_cast<int>(slot - _slots.begin()), type, pause, [this] {
        // The animator has already stopped by now, so OnUpdate no longer touches the blur and the
        // last state must be cleared here.
        Blur(false);
        _onFinish();
    });
}

void DovoredoVaruLineViewModel::PlayWin(bool isCombo) {
    // Before the first spin no symbol is set, and nothing plays.
    if (_shown) _shown->PlayWin(isCombo);
}

void DovoredoVaruLineViewModel::OnUpdate() {
    if (IsSpinning()) Blur(_animator->Speed() > _blurSpeed);
}

void DovoredoVaruLineViewModel::Blur(bool isBlurred) {
    for (const auto& slot : _slots) slot->Blur(isBlurred);
}

}  // namespace game
