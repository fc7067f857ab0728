/*
 * Runs the tour's window apart from the ride itself. OnInit finds the show's processor, subscribes
 * to it and builds the chain and the map; from then on progress updates drive the fuel bar, the
 * sounds and the advice text, while OnUpdate keeps the timer and closes the window when the show
 * is over. OnBeforeClose undoes the subscriptions and hands over a pending reward. The ride shares
 * the processor, BlockInput and _isOpen with this code and may outlast the window.
 */
#include "liveops/events/tour/ui/pelko_show_view_model.h"

#include <span>
#include <utility>

#include "board/chains/entity_chain_service.h"
#include "engine/log/log.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/strings/text_key.h"
#include "features/progression/items_book/ui/exploration_reward_actions.h"
#include "liveops/events/i_main_live_ops_item_book_service.h"
#include "liveops/events/tour/pelko_show_service.h"
#include "liveops/events/tour/ui/pelko_show_animators.h"
#include "liveops/events/tour/ui/pelko_show_road_views.h"
#include "liveops/framework/ui/exploration/exploration_view_model.h"
#include "liveops/framework/ui/items_book/main_live_ops_items_book_popup_view_model.h"
#include "save/config/world/chain_configs.h"
#include "services/audio/audio_service.h"
#include "ui/help/tutorial_help_view_model.h"
#include "ui/hud/toasts/i_toasts.h"
#include "ui/rewards/reward_animation_helper.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/sequence/ui_service.h"
#include "ui/widgets/pointer_event_propagator.h"

DEFINE_COMPONENT(game::PelkoShowViewModel)

namespace game {

using namespace engine;

void PelkoShowViewModel::Construct(PelkoShowService& shows, UIService& ui, IToasts& toasts, AudioService& audio,
                                   EntityChainService& chains, ExplorationRewardActions& finds,
                                   IMainLiveOpsItemBookService& books, RewardAnimationHelper& claims,
                                   ShownWallet& wallet) {
    _wallet = &wallet;
    _shows = &shows;
    _ui = &ui;
    _toasts = &toasts;
    _audio = &audio;
    _chains = &chains;
    _finds = &finds;
    _books = &books;
    _claims = &claims;
}

void PelkoShowViewModel::OnInit(const std::string& id) {
    ShowInfoBubble = false;
    _show = _shows->TryGetProcessor(id);
    if (!_show) return LogError("not found service with id " + id + "!");
    ID = id;
    // Init can come again while the window is open; the flag makes sure the handlers are added
    // once.
    if (!std::exchange(_isOpen, true)) {
        _propagator->ProcessedEvent.Add(*this, [this](Object&) { ShowInfoBubble = false; });
        _show->ProgressUpdated.Add(*this, [this] { OnProgressUpdated(); });
    }
    _fuel->PlayFuelIdle();
    // Set before the progress call below, so an update with the same fuel is not taken for a gain
    // and plays no gain sound.
    CurrentFuel = _show->CurrencyAmount();
    ShowChain();
    CheckItemsBook();
    if (CanRide()) _audio->PlayPelkoShowBikeIdleLoop();
    // Blocked input means that a ride from before is still going on, and a rebuild would throw the
    // bike back in the middle of its jump.
    if (!*BlockInput) Rebuild();
    _show->AddProgress(0);
}

void PelkoShowViewModel::ShowChain() {
    const EntityChainConfig& chain = *_chains->GetChain(_show->ChainID())->Config;
    _exploration->Clear();
    _exploration->Fill(chain, _sticker);
    // Goes through the entities except the last, the main prize: of five, the first four. The
    // chain must hold at least one entity.
    for (const std::string& id : std::span(chain.Entities).first(chain.Entities.size() - 1)) {
        // Collects the finds that were explored but whose reward was not yet taken; those already
        // collected are skipped.
        if (_chains->IsEntityExplored(id) && !_chains->IsEntityCollected(id))
            _finds->CollectEntityExplorationReward(id, nullptr).Forget();
    }
}

void PelkoShowViewModel::CheckItemsBook() { ShowBookNotifications = _books->HasRewardForExploration(ID); }

bool PelkoShowViewModel::CanRide() const { return _show->CurrencyAmount() > 0 && !_show->IsAtLastStep(); }

void PelkoShowViewModel::OnProgressUpdated() {
    // The old fuel is read before CurrentFuel is overwritten below. If fuel goes from 2 to 3 while
    // the points drop from 90 to 10, overflow is true, so the bar knows that it passed the end.
    const int fuel = _show->CurrencyAmount(), lastFuel = *CurrentFuel, points = _show->Data().CurrentProgress;
    const bool overflow = fuel > lastFuel;
    IsMaxed = _show->IsMaxCharges();
    OnPropertyChanged("ProgressFillAmount");
    if (overflow || points != _currentProgress) {
        _fuel->AnimateFuelIcon();
        _fuel->PlayFuelFill();
    }
    _progressAnimator->AnimateProgress(*this, points, _show->TargetProgress(), overflow, true,
                                       [this] { _fuel->PlayFuelIdle(); });
    if (overflow) _audio->PlayPelkoShowEnergyPlus();
    // The engine starts only when the tank was empty; from 1 to 2 just the gain sound plays.
    if (overflow && lastFuel == 0) {
        _audio->PlayPelkoShowBikeStart();
        // Kept in a field so that closing can kill it; otherwise the loop could start after the
        // stop sound.
        _engineStart = After(0.8f, [this] { _audio->PlayPelkoShowBikeIdleLoop(); }).BoundTo(*this);
    }
    _fuel->AnimateFireIcon(lastFuel, fuel);
    CurrentFuel = fuel;
    // The last step comes first: with 3 fuel left at the end of the road, the advice is still that
    // the tour is done.
    Advice = _show->IsAtLastStep() ? "tour_done"_text : fuel > 0 ? "tour_ride"_text : "tour_hint"_text;
    // During a ride the jump controls the bike, and OnJumpEnded sets the idle state afterwards.
    if (!*BlockInput) _bike->AnimateBikeIdle(CanRide());
}

void PelkoShowViewModel::SetTargetProgress(int value) {
    _targetProgress = value;
    // The fill amount is computed and not a property, so its bindings must be told whenever one of
    // its inputs changes.
    OnPropertyChanged("TargetProgress", "ProgressFillAmount");
}

void PelkoShowViewModel::SetCurrentProgress(int value) {
    _currentProgress = value;
    OnPropertyChanged("CurrentProgress", "ProgressFillAmount");
}

float PelkoShowViewModel::ProgressFillAmount() const {
    if (*IsMaxed) return 1;
    // 30 of 120 points give 0.25. A target of zero, as before the first update, gives an empty bar
    // instead of a division by zero.
    return _targetProgress > 0 ? static_cast<float>(_currentProgress) / static_cast<float>(_targetProgress) : 0;
}

void PelkoShowViewModel::OnUpdate() {
    if (!_isOpen) return;
    Timer = _show->TimeLeft();
    // The pass can open over this window, and pays fuel.
    if (_show->CurrencyAmount() != *CurrentFuel) _show->AddProgress(0);
    const bool isOver = _show->GetRemainingTime() < 1 || !_show->IsRunning() || !_show->IsCurrentMapValid();
    // The check runs on each update, so IsClosing keeps it from calling Close again while the
    // window is going away.
    if (isOver && _show->CanBeCompleted() && !IsClosing) Close();
}

void PelkoShowViewModel::OnBeforeClose() {
    BaseMainLiveOpsWindow::OnBeforeClose();
    // Also covers a window whose show was never found: it was not marked open, and _show is null.
    if (!std::exchange(_isOpen, false)) return;
    _engineStart.Kill();
    _audio->PlayPelkoShowBikeStop();
    _propagator->ProcessedEvent.RemoveAllOf(*this);
    _show->ProgressUpdated.RemoveAllOf(*this);
    // If the bike is in the middle of a jump, the step's items aren't in the gift yet.
    if (auto items = std::exchange(_show->RewardObject, nullptr)) _gift->CacheRewardObject(std::move(items));
    _gift->TrySpawnReward();
}

void PelkoShowViewModel::InfoButtonClick() {
    if (IsClosing) return;
    _ui->ShowWindow<TutorialHelpViewModel>(
        [](TutorialHelpViewModel& help) { help.ShowClosable("PelkoShow", "Pelko"); });
}

void PelkoShowViewModel::LastItemClick() {
    if (!_show) return;
    const std::string& last = _chains->GetChain(_show->ChainID())->Config->Entities.back();
    // The text is chosen before the bubble is toggled, so it opens with the right words.
    AboutPrize = _chains->IsEntityExplored(last) ? "tour_prize_won"_text : "help_tour_chain"_text;
    ShowInfoBubble = !*ShowInfoBubble;
}

void PelkoShowViewModel::ItemsBookButtonClick() {
    if (IsClosing) return;
    auto onClose = [self = Ref(this)] {
        // The window may be gone by the time the book closes, so the callback checks its reference
        // first.
        if (self) self->CheckItemsBook();
    };
    _ui->ShowWindow<MainLiveOpsItemsBookPopupViewModel>(
        [id = ID, onClose](MainLiveOpsItemsBookPopupViewModel& book) { book.Init(id, onClose); });
}

}  // namespace game
