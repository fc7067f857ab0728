#pragma once

#include <deque>
#include <memory>
#include <vector>

#include "engine/scene/component.h"
#include "engine/tasks/cancel.h"
#include "engine/tasks/task.h"

namespace game {

class Area;
class ICommandsProcessor;
class ITwistedAreaService;
class ITwistedDailyRewardsService;
class ParkHealingLiveOpsService;
class TwistedParkDailyRewardsAnimator;
class TwistedParkDataProvider;
class TwistedParkHealNewAreasAnimator;
class TwistedParkMapArrowAnimator;
class TwistedParkMapAreaViewModel;
class TwistedParkMapCloudViewModel;

// Shows on the window's map what has happened in the park since the player last saw it. Each step is saved before it is
// shown, so that it is never repeated.
class TwistedParkMapAnimator final : public engine::Component {
public:
    void Construct(TwistedParkDataProvider& data, ICommandsProcessor& commands, ITwistedDailyRewardsService& daily,
                   ITwistedAreaService& park, ParkHealingLiveOpsService& parkEvents);

    void UpdateState();
    // Shows the map as the player last saw it.
    void InitState();
    // Ends what is playing at once, and saves all that it would have saved.
    void CancelAnimation();
    // True from the first animation of a healed area until the last waiting one has ended.
    bool IsHealingAnimationPlaying() const { return _playingHeals > 0; }

    RECORD_FROM(engine::Component, TwistedParkMapAnimator, _areas, _clouds, _dailyRewardsAnimator, _arrow,
                _healNewAreasAnimator, startDelay)

private:
    engine::Task<> StartPlay();
    engine::Task<> PlayTutorial();
    engine::Task<> PlayClouds();
    engine::Task<> PlayCurrent(engine::Ref<TwistedParkMapAreaViewModel> area);
    engine::Task<> PlayHeal(engine::Ref<TwistedParkMapAreaViewModel> area);
    engine::Task<> PlayRewards(size_t healed);
    void PlayNext();

    bool HasHealedAreas() const;
    std::shared_ptr<Area> LastRevealedArea() const;
    // Null when there is none.
    engine::Ref<TwistedParkMapAreaViewModel> TryGetNextAreaToHeal() const;
    engine::CancelToken Token() const { return _cancel ? _cancel->Token() : engine::CancelToken(); }

    std::vector<engine::Ref<TwistedParkMapAreaViewModel>> _areas;
    std::vector<engine::Ref<TwistedParkMapCloudViewModel>> _clouds;  // in the order of _areas
    engine::Ref<TwistedParkDailyRewardsAnimator> _dailyRewardsAnimator;
    engine::Ref<TwistedParkMapArrowAnimator> _arrow;
    engine::Ref<TwistedParkHealNewAreasAnimator> _healNewAreasAnimator;
    float startDelay = 0;

    const TwistedParkDataProvider* _data = nullptr;
    ICommandsProcessor* _commands = nullptr;
    ITwistedDailyRewardsService* _daily = nullptr;
    ITwistedAreaService* _park = nullptr;
    const ParkHealingLiveOpsService* _parkEvents = nullptr;

    std::deque<engine::Ref<TwistedParkMapAreaViewModel>> _healAnimations;
    int _playingHeals = 0;
    std::unique_ptr<engine::CancelSource> _cancel;
};

}  // namespace game
