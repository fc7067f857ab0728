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
    static constexpr char kEndTutorial[] = "TPL";     // pays what is owed, and lets unhealed areas grow over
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
    // For a tap.
    void ShowMapTab();

private:
    // The first time in each run, it explains the event instead, as long as something is left to heal.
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
