#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/binding/property.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/scene/component.h"
#include "liveops/events/sweets/ui/reels/dovoredo_varu_line_animator.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
}

namespace game {

class IConfigManager;

// One symbol on a reel.
class DovoredoVaruSlotViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> Image{this};
    std::string BlurredImage() const { return Image->empty() ? "" : *Image + "_blur"; }
    engine::Property<bool> IsBlurred{this};
    std::string Symbol;  // DovoredoVaruRewardConfig id

    void ShowImage(const std::string& path);
    void PlayWin(bool isCombo);
    void Blur(bool isBlurred);

    BOUND(Image, BlurredImage, IsBlurred)
    RECORD_FROM(ViewModelBehaviour, DovoredoVaruSlotViewModel, Symbol, _animator)

private:
    engine::Ref<engine::Animator> _animator;
};

// One reel of the machine, with every symbol that there is.
class DovoredoVaruLineViewModel final : public ViewModelBehaviour, public engine::IUpdated {
public:
    void Construct(IConfigManager& configs) { _configs = &configs; }
    // Stops the reel, and sets what is called when a spin ends.
    void Init(std::function<void()> onFinish);
    void SpinTo(const std::string& symbol, SpinAnimationType type, float pause);
    bool IsSpinning() const { return _animator->IsMoving(); }
    // Plays the win of the symbol that it shows.
    void PlayWin(bool isCombo);
    void OnUpdate() override;

    RECORD_FROM(ViewModelBehaviour, DovoredoVaruLineViewModel, _slots, _animator, _blurSpeed)

private:
    void Blur(bool isBlurred);

    std::vector<engine::Ref<DovoredoVaruSlotViewModel>> _slots;
    engine::Ref<DovoredoVaruLineAnimator> _animator;
    float _blurSpeed = 9;  // from this speed on, in symbols a second, the pictures are blurred

    const IConfigManager* _configs = nullptr;
    std::function<void()> _onFinish;
    engine::Ref<DovoredoVaruSlotViewModel> _shown;
};

}  // namespace game
