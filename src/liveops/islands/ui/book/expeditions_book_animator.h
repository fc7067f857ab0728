/*
 * Declares the two components that animate the book: one sets the triggers of the page's flag and
 * reward, the other decides what is set and what is played on the cards and the page. The second
 * calls the first, and needs Construct before StartPlay because Play uses the injected pointers.
 */
#pragma once

#include <optional>
#include <string>

#include "engine/scene/component.h"
#include "engine/tasks/cancel.h"
#include "engine/tasks/task.h"

namespace engine {
class Animator;
}

namespace game {

class AudioService;
class ExpeditionsBookInfoViewModel;
class ExpeditionsBookItemViewModel;
class ExpeditionsBookItemsViewModel;
class ExpeditionsDataProvider;
class ICommandsProcessor;

// The two milestones on the page: the flag, and the final reward.
class ExpeditionsBookInfoAnimator final : public engine::Component {
public:
    void PlayFlagReached() const;
    void SetFlagReached() const;
    void SetFlagNotReached() const;
    void PlayFinalRewardCollected() const;
    void SetFinalRewardCollected() const;
    void SetFinalRewardNotCollected() const;

    RECORD_FROM(engine::Component, ExpeditionsBookInfoAnimator, _flagAnimator, _rewardAnimator)

private:
    engine::Ref<engine::Animator> _flagAnimator, _rewardAnimator;
};

// Shows what was reached, and celebrates once what the book hasn't shown yet.
class ExpeditionsBookAnimator final : public engine::Component {
public:
    void Construct(ICommandsProcessor& commands, ExpeditionsDataProvider& data, AudioService& audio);
    // Not awaited: Play waits on its own and guards itself against the destruction of the
    // component.
    void StartPlay() { Play().Forget(); }
    // Shows at once what hasn't been animated yet.
    void CancelAnimation();
    // Expects the page's view model to hold the new card already, because the page is redrawn from
    // it.
    void SelectItem(const ExpeditionsBookItemViewModel& previous, const ExpeditionsBookItemViewModel& card);

    RECORD_FROM(engine::Component, ExpeditionsBookAnimator, _itemsViewModel, _infoViewModel, _infoAnimator, startDelay)

private:
    engine::Task<> Play();
    void ShowPage();
    void PlayFlagReached();
    void PlayFinalRewardCollected();

    engine::Ref<ExpeditionsBookItemsViewModel> _itemsViewModel;
    engine::Ref<ExpeditionsBookInfoViewModel> _infoViewModel;
    engine::Ref<ExpeditionsBookInfoAnimator> _infoAnimator;
    // In seconds, between the known states and the celebrations.
    float startDelay = 0.6f;

    ICommandsProcessor* _commandsProcessor = nullptr;
    ExpeditionsDataProvider* _dataProvider = nullptr;
    AudioService* _audioService = nullptr;
    // Empty until the first Play, and CancelAnimation then does nothing.
    std::optional<engine::CancelSource> _cancel;
    // Raised when a flag or a reward is animated, cleared at the start of Play.
    bool _shouldPlaySound = false;
};

}  // namespace game
