#pragma once

#include "engine/graphics/sprite_ref.h"
#include "engine/math/color.h"
#include "liveops/framework/ui/windows/base_live_ops_window.h"

namespace game {

class ICommandsProcessor;
class MiniLiveOpsInfoBubblesViewModel;
class MiniLiveOpsLevelsViewModel;
class MiniLiveOpsPopupAnimator;
class MiniLiveOpsProcessor;
class MiniLiveOpsProgressViewModel;
class MiniLiveOpsService;
class UIService;

// The page that says what earns points.
class MiniLiveOpsInstructionViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> Description{this};  // the key of a text
    engine::Property<engine::Color> DescriptionColor{this};
    engine::Event<> OnCloseInstructions;

    void Init(const MiniLiveOpsProcessor& event);
    void OnCloseInstructionsHandler() { OnCloseInstructions(); }

    BOUND(Description, DescriptionColor, OnCloseInstructionsHandler)
    RECORD_FROM(ViewModelBehaviour, MiniLiveOpsInstructionViewModel)
};

// The window of a mini event: the first time in a run its instruction, from then on its levels.
class MiniLiveOpsViewModel final : public BaseLiveOpsWindow {
public:
    engine::Property<std::string> HeaderText{this};  // the key of a text
    engine::Property<bool> OfferIsBought{this};
    engine::Property<bool> InstructionsViewIsActive{this};
    engine::Property<bool> LevelsViewIsActive{this};
    engine::Property<engine::Color> TitleColor{this}, DescriptionColor{this}, RibbonsColor{this}, BackgroundColor{this};
    engine::Property<engine::SpriteRef> BackgroundSprite{this};
    engine::Property<engine::SpriteRef> CurrencyIcon{this};

    void Construct(MiniLiveOpsService& events, UIService& ui, ICommandsProcessor& commands);
    void Init(const std::string& id);
    void ShowInstructions() { ShowPage(true); }
    void ShowOffer();

    BOUND(HeaderText, OfferIsBought, InstructionsViewIsActive, LevelsViewIsActive, TitleColor, DescriptionColor,
          RibbonsColor, BackgroundColor, BackgroundSprite, CurrencyIcon, ShowInstructions, ShowOffer)
    RECORD_FROM(BaseLiveOpsWindow, MiniLiveOpsViewModel, instructionViewModel, levelsViewModel, progressViewModel,
                popupAnimator, infoBubblesViewModel)

private:
    Presence LookAtEvent() const;
    void ApplyDecor();
    void ShowPage(bool isInstruction);
    void CloseInstructions();
    void OnOfferClose(UiWindowBase& offer);
    void OnBeforeClose() override;
    void OnWindowClose() override;

    engine::Ref<MiniLiveOpsInstructionViewModel> instructionViewModel;
    engine::Ref<MiniLiveOpsLevelsViewModel> levelsViewModel;
    engine::Ref<MiniLiveOpsProgressViewModel> progressViewModel;
    engine::Ref<MiniLiveOpsPopupAnimator> popupAnimator;
    engine::Ref<MiniLiveOpsInfoBubblesViewModel> infoBubblesViewModel;

    const MiniLiveOpsService* _events = nullptr;
    UIService* _ui = nullptr;
    ICommandsProcessor* _commands = nullptr;
    MiniLiveOpsProcessor* _event = nullptr;
};

}  // namespace game
