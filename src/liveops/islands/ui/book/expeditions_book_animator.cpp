/*
 * Brings the book's milestones on screen by comparing two records per expedition: what the player
 * has reached, and VisualData, what the book has shown. Play first sets the known states, waits,
 * then animates the differences and sends a command for each one. Construct must come before
 * StartPlay, and the page's view model must hold the selected expedition before ShowPage reads it.
 */
#include "liveops/islands/ui/book/expeditions_book_animator.h"

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "engine/tasks/wait.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/islands/expeditions/expedition_commands.h"
#include "liveops/islands/ui/book/expeditions_book_info_view_model.h"
#include "liveops/islands/ui/book/expeditions_book_items_view_model.h"
#include "save/config/liveops/island_configs.h"
#include "services/audio/audio_service.h"

DEFINE_COMPONENT(game::ExpeditionsBookInfoAnimator)
DEFINE_COMPONENT(game::ExpeditionsBookAnimator)

namespace game {

using namespace engine;

// Unlock plays the change, while Unlocked and Locked set a state. The strings must match the
// triggers of the animator.
void ExpeditionsBookInfoAnimator::PlayFlagReached() const { _flagAnimator->SetTrigger("Unlock"); }
void ExpeditionsBookInfoAnimator::SetFlagReached() const { _flagAnimator->SetTrigger("Unlocked"); }
void ExpeditionsBookInfoAnimator::SetFlagNotReached() const { _flagAnimator->SetTrigger("Locked"); }
void ExpeditionsBookInfoAnimator::PlayFinalRewardCollected() const { _rewardAnimator->SetTrigger("Unlock"); }
void ExpeditionsBookInfoAnimator::SetFinalRewardCollected() const { _rewardAnimator->SetTrigger("Unlocked"); }
void ExpeditionsBookInfoAnimator::SetFinalRewardNotCollected() const { _rewardAnimator->SetTrigger("Locked"); }

void ExpeditionsBookAnimator::Construct(ICommandsProcessor& commands, ExpeditionsDataProvider& data,
                                        AudioService& audio) {
    _commandsProcessor = &commands;
    _dataProvider = &data;
    _audioService = &audio;
}

void ExpeditionsBookAnimator::CancelAnimation() {
    // This shortens the wait in Play rather than stopping the run, which goes on to its
    // celebrations.
    if (_cancel) _cancel->Cancel();
}

Task<> ExpeditionsBookAnimator::Play() {
    // The component can be destroyed during the wait, so the Ref is checked after it, before
    // members are touched again.
    Ref<ExpeditionsBookAnimator> self = this;
    CancelAnimation();
    // The source of the run before is destroyed by emplace, which is why it is cancelled first.
    CancelToken token = _cancel.emplace().Token();
    _shouldPlaySound = false;
    ShowPage();
    for (const auto& card : _itemsViewModel->Items()) {
        const VisualData* shown =
            card->ExpeditionConfig ? _dataProvider->Data->FindVisualData(card->ExpeditionConfig->Id) : nullptr;
        if (shown && shown->FlagReached) card->Animator().SetFlagReached();
    }

    co_await Seconds(startDelay).ReturnEarlyOn(token);
    if (!self) co_return;
    PlayFlagReached();
    PlayFinalRewardCollected();
    // One sound for the whole pass, however many milestones were animated.
    if (_shouldPlaySound) _audioService->PlayExpeditionProgressReward();
}

void ExpeditionsBookAnimator::ShowPage() {
    if (!_infoViewModel->ExpeditionConfig) return;
    // An expedition without VisualData gets both unreached states.
    const VisualData* shown = _dataProvider->Data->FindVisualData(_infoViewModel->ExpeditionConfig->Id);
    shown && shown->FlagReached ? _infoAnimator->SetFlagReached() : _infoAnimator->SetFlagNotReached();
    shown && shown->IsCompleted ? _infoAnimator->SetFinalRewardCollected()
                                : _infoAnimator->SetFinalRewardNotCollected();
}

void ExpeditionsBookAnimator::PlayFlagReached() {
    for (const auto& card : _itemsViewModel->Items()) {
        if (!card->ExpeditionConfig) continue;
        const std::string& id = card->ExpeditionConfig->Id;
        const ExpeditionData* record = _dataProvider->Data->Find(id);
        const VisualData* shown = _dataProvider->Data->FindVisualData(id);
        // Reached but not yet shown is the case that passes: record true and shown false animates,
        // true and true doesn't. An expedition that lacks either record is skipped.
        if (!record || !shown || !record->FlagReached || shown->FlagReached) continue;
        card->Animator().PlayFlagReached();
        if (card->IsSelected) _infoAnimator->PlayFlagReached();
        _shouldPlaySound = true;
        _commandsProcessor->Execute(ShowFlagReachedCommand{id}).Forget();
    }
}

void ExpeditionsBookAnimator::PlayFinalRewardCollected() {
    // Looks at the selected expedition alone, by the page's own IsCompleted. SelectItem doesn't
    // come here, so a reward on another card waits for a Play with that card selected.
    if (!_infoViewModel->ExpeditionConfig || !*_infoViewModel->IsCompleted) return;
    const std::string& id = _infoViewModel->ExpeditionConfig->Id;
    const VisualData* shown = _dataProvider->Data->FindVisualData(id);
    if (!shown || shown->IsCompleted) return;
    _infoAnimator->PlayFinalRewardCollected();
    _shouldPlaySound = true;
    _commandsProcessor->Execute(ShowFinalRewardCollectedCommand{id}).Forget();
}

void ExpeditionsBookAnimator::SelectItem(const ExpeditionsBookItemViewModel& previous,
                                         const ExpeditionsBookItemViewModel& card) {
    // Compared by address; without this, the same card would get both the deselect and the select
    // trigger.
    if (&previous == &card) return;
    previous.Animator().PlayDeselect();
    card.Animator().PlaySelect();
    ShowPage();
}

}  // namespace game
