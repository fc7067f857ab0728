#pragma once

#include <limits>
#include <memory>
#include <string>

#include "engine/time/date_time.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IConfigManager;
class IExpeditionsBook;
class ITimeService;
class LiveOpsDataProvider;
class MapIndicationService;
class MapLevelDataProvider;
class MapLevelService;
class UiWindowBase;
struct BaseLiveOpsData;
struct IslandData;
struct ExpeditionConfig;

enum class ItemState { Locked, Soon, Active, Island };
ENUM_NAMES(ItemState, Locked, Soon, Active, Island)

// The travel window's card for the events' islands.
class ExpeditionsItemViewModel final : public ViewModelBehaviour, public engine::IUpdated {
public:
    static constexpr int kNoLevel = std::numeric_limits<int>::max();

    engine::Property<ItemState> State{this};
    engine::Property<std::string> Icon{this};
    // The lowest level of the player at which an event island can start; kNoLevel when there is none.
    engine::Property<int> MinLevel{this};
    // Why the card is locked: either the player's level is too low, or there is no event.
    engine::Property<bool> AwaitsLevel{this};
    engine::Property<bool> AwaitsEvent{this};
    engine::Property<engine::TimeSpan> Timer{this};
    engine::Property<bool> HasIndication{this};

    void Construct(ITimeService& time, IConfigManager& configs, IExpeditionsBook& book, MapLevelService& mapLevels,
                   LiveOpsDataProvider& liveOps, MapLevelDataProvider& mapLevel, MapIndicationService& indications);
    void Init(UiWindowBase& travelWindow);
    void TravelClickedHandler();
    void OnUpdate() override;

    BOUND(State, Icon, MinLevel, AwaitsLevel, AwaitsEvent, Timer, HasIndication, TravelClickedHandler)
    RECORD_FROM(ViewModelBehaviour, ExpeditionsItemViewModel)

private:
    // The running island, or else the one that comes next; null when there is none.
    std::shared_ptr<IslandData> IslandToShow() const;
    const ExpeditionConfig* ExpeditionOf(const BaseLiveOpsData& island) const;

    ITimeService* _time = nullptr;
    IConfigManager* _configs = nullptr;
    IExpeditionsBook* _book = nullptr;
    MapLevelService* _mapLevels = nullptr;
    LiveOpsDataProvider* _liveOps = nullptr;
    MapLevelDataProvider* _mapLevel = nullptr;
    MapIndicationService* _indications = nullptr;
    std::shared_ptr<IslandData> _data;
    engine::Ref<UiWindowBase> _changeMapLevelPopup;
};

}  // namespace game
