/*
 * Declares the tour's window, whose methods are split over two source files: one for opening,
 * closing, progress and the buttons, the other for the map and the ride. Both work on the same
 * processor, and BlockInput tells them whether the bike is moving. Buttons and bars reach the
 * class through the bound properties, and the progress animator through IViewModelWithProgress.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/binding/property.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "engine/scene/template.h"
#include "engine/time/time_span.h"
#include "framework/rewards/reward_entry.h"
#include "liveops/framework/ui/hud/progress_animator.h"
#include "liveops/framework/ui/windows/base_main_live_ops_window.h"

namespace game {

class AudioService;
class EntityChainService;
class ExplorationViewModel;
class ExplorationRewardActions;
class IMainLiveOpsItemBookService;
class IToasts;
class PelkoShowBikeAnimator;
class PelkoShowFuelAnimator;
class PelkoShowMapAnimator;
class PelkoShowProcessor;
class PelkoShowService;
class PelkoShowStepViewModel;
class PointerEventPropagator;
class ProgressAnimator;
class RewardAnimationHelper;
class ShownWallet;
class RewardObjectUIController;
class UIService;

// The tour's window: the map with the road and the bike, the fuel, and the stickers of the chain.
class PelkoShowViewModel final : public BaseMainLiveOpsWindow, public IViewModelWithProgress, public engine::IUpdated {
public:
    engine::Property<engine::TimeSpan> Timer{this};
    engine::Property<bool> IsMaxed{this};
    // The fuel last shown; a difference from the processor's amount tells that fuel was gained or
    // spent.
    engine::Property<int> CurrentFuel{this};
    engine::Property<std::string> Advice{this};
    engine::Property<bool> ShowInfoBubble{this};
    engine::Property<std::string> AboutPrize{this};  // the text of the info bubble
    // True from the start of a move until the bike has landed and any change of stage is done.
    // Taps, cheats and a rebuild are held back meanwhile.
    engine::Property<bool> BlockInput{this};
    engine::Property<bool> ShowBookNotifications{this};

    void Construct(PelkoShowService& shows, UIService& ui, IToasts& toasts, AudioService& audio,
                   EntityChainService& chains, ExplorationRewardActions& finds, IMainLiveOpsItemBookService& books,
                   RewardAnimationHelper& claims, ShownWallet& wallet);

    int TargetProgress() const override { return _targetProgress; }
    // The setters also announce the fill amount, so the bar follows each value that is set.
    void SetTargetProgress(int value) override;
    int CurrentProgress() const override { return _currentProgress; }
    void SetCurrentProgress(int value) override;
    float ProgressFillAmount() const;

    bool IsOpen() const { return _isOpen; }
    void OnUpdate() override;
    // A free move is used by cheats and for the jump into a new stage. An id without a view
    // throws; a refused move ends in a toast.
    void MoveToStep(const std::string& stepId, bool isFree);
    void InfoButtonClick();
    void LastItemClick();
    void ItemsBookButtonClick();

    BOUND(Timer, IsMaxed, CurrentFuel, Advice, ShowInfoBubble, AboutPrize, BlockInput, ShowBookNotifications,
          TargetProgress, CurrentProgress, ProgressFillAmount, InfoButtonClick, LastItemClick, ItemsBookButtonClick)
    RECORD_FROM(BaseMainLiveOpsWindow, PelkoShowViewModel, _sticker, _exploration, _progressAnimator, _stageOffsets,
                _steps, _gift, _propagator, _map, _bike, _fuel)

private:
    void OnInit(const std::string& id) override;
    void OnBeforeClose() override;
    void ShowChain();
    void CheckItemsBook();
    void OnProgressUpdated();
    // Needs both fuel and a step ahead, and decides between the running and the resting bike.
    bool CanRide() const;

    // ---- the map (pelko_show_view_model_ride.cpp)
    void Rebuild();
    // Throws instead of returning null, so callers use the result directly.
    PelkoShowStepViewModel& ViewOf(const std::string& stepId) const;
    bool IsAtEndOfStage() const;
    // Sets BlockInput and the processor's lock together; use it instead of changing one of them
    // alone.
    void SetRiding(bool isRiding);
    // May run after the window has closed, so what belongs to an open window is guarded by
    // _isOpen.
    void OnJumpEnded(PelkoShowStepViewModel& step, bool isLastStep);
    void MoveToNextStage();

    engine::TemplateRef _sticker;
    engine::Ref<ExplorationViewModel> _exploration;
    engine::Ref<ProgressAnimator> _progressAnimator;
    // Needs an entry for each stage index, as the lookup throws beyond the end.
    std::vector<float> _stageOffsets;  // how far the map is shifted in each stage
    std::vector<engine::Ref<PelkoShowStepViewModel>> _steps;
    engine::Ref<RewardObjectUIController> _gift;
    engine::Ref<PointerEventPropagator> _propagator;
    engine::Ref<PelkoShowMapAnimator> _map;
    engine::Ref<PelkoShowBikeAnimator> _bike;
    engine::Ref<PelkoShowFuelAnimator> _fuel;

    const PelkoShowService* _shows = nullptr;
    UIService* _ui = nullptr;
    IToasts* _toasts = nullptr;
    AudioService* _audio = nullptr;
    const EntityChainService* _chains = nullptr;
    ExplorationRewardActions* _finds = nullptr;
    const IMainLiveOpsItemBookService* _books = nullptr;
    RewardAnimationHelper* _claims = nullptr;
    ShownWallet* _wallet = nullptr;

    // Null until OnInit has found the show, and again null if a later id is not found.
    PelkoShowProcessor* _show = nullptr;
    bool _isOpen = false;  // a ride may continue after the window has closed
    // The shown progress, which can trail the processor's points until the setters are called.
    int _currentProgress = 0;
    int _targetProgress = 0;
    // The delayed engine loop, killed when the window closes.
    engine::Tween _engineStart;
};

}  // namespace game
