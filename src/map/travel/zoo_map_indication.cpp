/*
 * Remembers when each aviary of the zoo finishes, so that the zoo can show an indication while the
 * player is on another map. Aviary events, the loading of the zoo and changes of currency write
 * finish dates into the saved tracking data. From these, one wait is kept for the nearest date
 * still to come, and its end refreshes the indication.
 */
#include "map/travel/zoo_map_indication.h"

#include <algorithm>

#include "engine/tasks/wait.h"
#include "framework/events/catalogue/animal_events.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "save/sections/aviary_track_data.h"
#include "save/sections/map_level_data_provider.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

ZooMapIndication::ZooMapIndication(MapIndicationSources& sources, ITimeService& time, AviaryTrackDataProvider& tracks,
                                   GameState& state, IWallet& wallet)
    : BaseMapIndication(sources), _time(time), _tracks(tracks), _state(state), _wallet(wallet) {
    auto track = [this](const EntityPtr& aviary) { TrackAviary(*aviary); };
    sources.Events.Get<AviaryStartProducingEvent>().Subscribe(track).AddTo(_subscriptions);
    sources.Events.Get<AviaryUpgradeStartedEvent>().Subscribe(track).AddTo(_subscriptions);
    sources.Events.Get<LevelLoadedEvent>()
        .Subscribe([this] { OnLevelLoaded(_sources.MapLevel.Data->LevelId); })
        .AddTo(_subscriptions);
    // Waits for the next frame, because a timer that the player skips is paid for before it ends.
    wallet.OnCurrencyChanged.Add(*this, [this](const std::string&) {
        if (_unlockedAviaries) UpdateAviaryStatusNextFrame().Forget();
    });
}

bool ZooMapIndication::IsInit() const { return static_cast<bool>(_tracks.Data); }

// A saved date in the past is enough for a yes. If no date is being waited for, the call also
// starts a wait for the next one, before the base class decides.
bool ZooMapIndication::HasIndication() {
    auto isOver = [now = _time.Current()](const TrackingData& entry) { return entry.FinishDate < now; };
    if (IsInit() && std::ranges::any_of(_tracks.Data->TrackingInfo, isOver)) return true;
    if (!_closestFinishDate) TrackAviaryOnCurrentSession();
    return BaseMapIndication::HasIndication();
}

void ZooMapIndication::OnLevelLoaded(std::string_view levelId) {
    // An absent list means that the zoo isn't loaded, which differs from a loaded zoo without
    // unlocked aviaries. The update methods do nothing while it's absent.
    _unlockedAviaries.reset();
    if (levelId != MapID()) return;
    _tracks.Data.GetOrCreate();
    Entities& aviaries = _unlockedAviaries.emplace();
    std::ranges::copy_if(_state.Entities, std::back_inserter(aviaries), [](const EntityPtr& entity) {
        return entity->Type == EntityType::Aviary && entity->Get<AviaryComponent>().IsUnlocked;
    });
    UpdateAviaryStatus();
}

Task<> ZooMapIndication::UpdateAviaryStatusNextFrame() {
    // The object may be gone by the next frame, so the reference is checked before it's used.
    Ref<ZooMapIndication> self = this;
    co_await NextFrame();
    if (self) UpdateAviaryStatus();
}

void ZooMapIndication::UpdateAviaryStatus() {
    if (!_unlockedAviaries) return;
    for (const EntityPtr& aviary : *_unlockedAviaries) TrackAviary(*aviary);
}

// Keeps one entry per aviary index and overwrites its date. With 90 seconds left at 12:00:00, the
// date becomes 12:01:30.
void ZooMapIndication::TrackAviary(const GameEntity& aviary) {
    DateTime finish = _time.Current() + TimeSpan::FromSeconds(aviary.Get<IUpdatableEntity>().TimeLeft);
    std::vector<TrackingData>& entries = _tracks.Data.GetOrCreate().TrackingInfo;
    auto entry = std::ranges::find(entries, aviary.Index, &TrackingData::AviaryIndex);
    if (entry != entries.end()) {
        entry->FinishDate = finish;
    } else {
        entries.push_back({aviary.Index, finish});
    }
    _state.IsDirty = true;
    TrackAviaryOnCurrentSession();
}

void ZooMapIndication::TrackAviaryOnCurrentSession() {
    if (!IsInit()) return;
    // One wait runs at a time; the old one may be for a date that has just changed.
    if (_wait) _wait->Cancel();
    _closestFinishDate.reset();
    DateTime now = _time.Current();
    for (const TrackingData& entry : _tracks.Data->TrackingInfo) {
        // The first candidate is compared with itself and so passes. At 10:00, the dates 9:50,
        // 10:20 and 10:05 give 10:05, as the first is already over.
        if (entry.FinishDate >= now && entry.FinishDate <= _closestFinishDate.value_or(entry.FinishDate))
            _closestFinishDate = entry.FinishDate;
    }
    if (_closestFinishDate) UpdateAt(*_closestFinishDate).Forget();
}

Task<> ZooMapIndication::UpdateAt(DateTime date) {
    // The comparison is strict, as in HasIndication, so the entry counts as over when the wait
    // ends.
    Wait isOver = Until([this, date] { return _time.Current() > date; }).ReturnEarlyOn(_wait.emplace().Token());
    // A cancelled wait must not clear the date, which may by now belong to the wait that replaced
    // it.
    if (!co_await isOver) co_return;
    // Lets the next HasIndication look for the following date.
    _closestFinishDate.reset();
    UpdateShopIndication();
}

void ZooMapIndication::OnDispose() {
    _wallet.OnCurrencyChanged.RemoveAllOf(*this);
    // The running wait reads this object's clock, so it must end with the object.
    if (_wait) _wait->Cancel();
}

}  // namespace game
