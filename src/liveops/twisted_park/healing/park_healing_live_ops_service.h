#pragma once

#include <memory>
#include <string>

#include "framework/disposables/disposable_collection.h"
#include "liveops/framework/base_live_ops_service.h"
#include "liveops/twisted_park/healing/park_healing_live_ops_processor.h"
#include "liveops/twisted_park/i_park_healing_live_ops_service.h"
#include "save/config/liveops/live_ops_type.h"

namespace game {

class Area;
class IEventRouter;
class ITwistedAreaService;
class ITwistedParkGuide;
class ITwistedParkPresenter;

class ParkHealingLiveOpsService final
    : public BaseLiveOpsService<ParkHealingLiveOpsProcessor, LiveOpsType::ParkHealing>,
      public IParkHealingLiveOpsService {
public:
    // pays what the player hasn't claimed, and lets areas that aren't healed grow over
    static constexpr char kEndTutorial[] = "TPL";
    static constexpr char kSourceTutorial[] = "TGH";  // points to the twisted source

    ParkHealingLiveOpsService(engine::Container& container, IEventRouter& events, GameState& state,
                              const ITwistedParkVariantService& variants, engine::Lazy<ITwistedAreaService> areas,
                              engine::Lazy<ITutorialController> tutorials,
                              engine::Lazy<ITwistedParkPresenter> presenter, engine::Lazy<ITwistedParkGuide> guide);
    ~ParkHealingLiveOpsService() override { _subscriptions.Dispose(); }

    using BaseLiveOpsService::IsActive;
    bool IsActive() const override { return BaseLiveOpsService::IsActive(); }
    void OpenWindow() override;

    void ShowPopup(const std::string& id) override;
    // Opens it at once, because the player has tapped for it.
    void ShowMapTab();

private:
    // At the first opening in each run, a window explains the event instead, unless everything is healed.
    void ShowPark(bool selectMapTab, int priority);
    bool CountsAsActive(const ParkHealingLiveOpsProcessor& processor) const override { return processor.IsPlayable(); }
    void OnAreaUnlocked(const Area& area);

    GameState& _state;
    const ITwistedParkVariantService& _variants;
    engine::Lazy<ITwistedAreaService> _areas;
    engine::Lazy<ITutorialController> _tutorials;
    engine::Lazy<ITwistedParkPresenter> _presenter;
    engine::Lazy<ITwistedParkGuide> _guide;
    DisposableCollection _subscriptions;
};

}  // namespace game
