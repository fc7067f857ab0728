#include "liveops/events/mini/ui/mini_live_ops_view_model.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/events/mini/commands/mini_live_ops_commands.h"
#include "liveops/events/mini/mini_live_ops_service.h"
#include "liveops/events/mini/mini_live_ops_settings.h"
#include "liveops/events/mini/ui/levels/mini_live_ops_info_bubbles_view_model.h"
#include "liveops/events/mini/ui/levels/mini_live_ops_levels_view_model.h"
#include "liveops/events/mini/ui/mini_live_ops_animators.h"
#include "liveops/events/mini/ui/mini_live_ops_offer_view_model.h"
#include "liveops/events/mini/ui/mini_live_ops_progress_view_model.h"
#include "ui/sequence/ui_service.h"

DEFINE_COMPONENT(game::MiniLiveOpsInstructionViewModel)
DEFINE_COMPONENT(game::MiniLiveOpsViewModel)

namespace game {

using namespace engine;

void MiniLiveOpsInstructionViewModel::Init(const MiniLiveOpsProcessor& event) {
    Description = event.Config().DescriptionLocalizationKey;
    DescriptionColor = event.Decor().DescriptionColor;
}

void MiniLiveOpsViewModel::Construct(MiniLiveOpsService& events, UIService& ui, ICommandsProcessor& commands) {
    _events = &events;
    _ui = &ui;
    _commands = &commands;
}

void MiniLiveOpsViewModel::Init(const std::string& id) {
    _event = _events->TryGetProcessor(id);
    if (!_event) return LogError("[MiniLiveOps] Service with " + id + " id not exists!");
    ID = id;
    Subject = [this] { return LookAtEvent(); };
    OfferIsBought = _event->Data().OfferIsBought;
    ApplyDecor();
    ShowPage(!_event->Data().InstructionShowed);
    instructionViewModel->Init(*_event);
    instructionViewModel->OnCloseInstructions.Set([this] { CloseInstructions(); });
    levelsViewModel->Init(*_event);
    progressViewModel->Init(*_event);
    infoBubblesViewModel->Init();

    _commands->Execute(SetMiniLiveOpsInstructionShowedCommand{&_event->Data(), true}).Forget();
    if (LevelsViewIsActive) popupAnimator->PlayShowingRewardsAnimation(true);
}

// When its time is up, the window is only worth showing if the final reward can be claimed.
Presence MiniLiveOpsViewModel::LookAtEvent() const {
    if (!_event->IsCurrentMapValid()) return Presence::Elsewhere;
    bool isPrizeWaiting = _event->RuntimeData()->FinalRewardStatus() == MiniLiveOpsRewardStatusType::Reached;
    return _event->IsPlayable() || isPrizeWaiting ? Presence::Here : Presence::Gone;
}

void MiniLiveOpsViewModel::ApplyDecor() {
    const MiniLiveOpsDecorData& decor = _event->Decor();
    HeaderText = _event->Config().TitleLocalizationKey;
    TitleColor = decor.TitleColor;
    DescriptionColor = decor.DescriptionColor;
    RibbonsColor = decor.RibbonsColor;
    BackgroundColor = decor.BackgroundColor;
    BackgroundSprite = decor.BackgroundIcon;
    CurrencyIcon = decor.CurrencyIcon;
}

void MiniLiveOpsViewModel::ShowPage(bool isInstruction) {
    InstructionsViewIsActive = isInstruction;
    LevelsViewIsActive = !isInstruction;
}

void MiniLiveOpsViewModel::CloseInstructions() {
    ShowPage(false);
    popupAnimator->PlayShowingRewardsAnimation(false);
}

void MiniLiveOpsViewModel::ShowOffer() {
    if (IsClosing || !_event) return;
    _ui->ShowWindow<MiniLiveOpsOfferViewModel>([self = Ref(this), event = _event](MiniLiveOpsOfferViewModel& offer) {
        offer.Init(*event);
        if (self) offer.OnClose.Add(*self, [self](UiWindowBase& closed) { self->OnOfferClose(closed); });
    });
}

void MiniLiveOpsViewModel::OnOfferClose(UiWindowBase& offer) {
    offer.OnClose.RemoveAllOf(*this);
    OfferIsBought = _event && _event->Data().OfferIsBought;
}

void MiniLiveOpsViewModel::OnBeforeClose() { infoBubblesViewModel->OnBeforeClose(); }

void MiniLiveOpsViewModel::OnWindowClose() {
    if (!_event) return;
    if (IsOver(*_event) && _event->RuntimeData()->FinalRewardStatus() == MiniLiveOpsRewardStatusType::Reached)
        levelsViewModel->TryGetFinalRewardClicked();
    levelsViewModel->OnClose();
}

}  // namespace game
