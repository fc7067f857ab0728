/*
 * Turns game events into calls of AudioService. The constructor makes the subscriptions, and from
 * then on the events drive the code: Choosing hands the payload to a function that names the
 * sound, while Always plays a fixed one. Order matters in two places: _comeFromChest carries over
 * from an opened chest to the next created entities, and two manufacturing sounds share one event.
 */
#include "services/audio/event_sounds.h"

#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "board/merging/merge.h"
#include "engine/time/world_clock.h"
#include "features/production/views/resource_source_view_visual.h"
#include "framework/events/catalogue/animal_events.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/harbor_events.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/catalogue/twisted_park_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/islands/i_live_ops_islands_service.h"
#include "map/areas/area.h"
#include "save/config/world/map_configs.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "services/audio/audio_service.h"
#include "simulation/components/building_components.h"
#include "simulation/components/timer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"

namespace game {
namespace {

// A map without a case here gets MainTheme.
std::string_view MusicOf(std::string_view levelId) {
    if (levelId == Constants::kZooMap) return "ZooTheme";
    if (levelId == Constants::kStableMap) return "LO_Country_Music";
    if (levelId == Constants::kArchivesMap) return "LO_Space_Library_Music";
    return "MainTheme";
}

// By the player's local time. The game itself always shows the morning.
bool IsEvening() {
    const int hour = engine::LocalNow().Hour();
    // The span crosses midnight, hence the or: 18 to 23 and 0 to 4 are evening, 5 to 17 are not.
    return hour >= 18 || hour < 5;
}

// Areas that are unlocked in another way than by resources stay silent. For the others, one entry
// of kUniversalKeys in the price is enough for LO_Open_Territory.
std::string_view SoundOfUnlocking(const std::shared_ptr<Area>& area) {
    if (area->Config->AreaUnlockType != AreaUnlockType::Resources) return {};
    auto* priced = dynamic_cast<const ResourcesLevelAreaConfig*>(area->Config);
    bool takesKeys = priced && priced->UnlockResourcesIds &&
                     std::ranges::count(*priced->UnlockResourcesIds, Constants::kUniversalKeys) > 0;
    return takesKeys ? "LO_Open_Territory" : "AreaUnlock";
}

// Types that aren't listed make no sound when used.
std::string_view SoundOfUsing(const EntityPtr& source) {
    switch (source->Type) {
        case EntityType::ResourceSource:
        case EntityType::StaticResourceSource: return "ResourceSourceStartProducing";
        case EntityType::SourceGenerator:
        case EntityType::StaticSourceGenerator: return "SourceGeneratorStartProducing";
        case EntityType::AreaLockingResourceSource:
        case EntityType::StaticRandomSourceGenerator: return "LO_Totem_Load_Item";
        default: return {};
    }
}

// Asked for the same event as SoundOfUsing, so one use of a source can play both sounds. An entity
// without a view, or with another kind of visual, adds none.
std::string_view SoundOfBarrage(const EntityPtr& source) {
    auto* visual = source->View ? dynamic_cast<ResourceSourceViewVisual*>(source->View->Visual.Get()) : nullptr;
    return visual && visual->IsBarrage ? "Barrage_generator" : "";
}

// The state at the time of the event decides: a source that is still InProgress gets the first
// sound, one in any other state the second.
std::string_view SoundOfTotem(const EntityPtr& source) {
    if (source->Type != EntityType::AreaLockingResourceSource) return {};
    return source->Get<IProducingComponent>().State == ProducingState::InProgress ? "LO_Totem_Dissapear"
                                                                                  : "LO_Totem_Drop_Item";
}

auto OnlyFor(EntityType type, std::string_view sound) {
    // Captures by value, because the function lives on in a subscription after OnlyFor has
    // returned.
    return [=](const EntityPtr& entity) { return entity->Type == type ? sound : ""; };
}

}  // namespace

template <class Event, class Choose>
void EventSounds::Choosing(Choose choose) {
    auto play = [this, choose](typename Event::Payload payload) {
        if (std::string_view sound = choose(payload); !sound.empty()) _audio.Play(sound);
    };
    _events.Get<Event>().Subscribe(play).AddTo(_subscriptions);
}

template <class Event>
void EventSounds::Always(std::string_view sound, std::string_view window) {
    // The views are copied but not their text, so both strings must live as long as the
    // subscription, as literals do. Whether the window is open is checked at each event, not now.
    auto play = [this, sound, window] {
        if (window.empty() || AudioService::IsPopupOpened(window)) _audio.Play(sound);
    };
    _events.Get<Event>().Subscribe(play).AddTo(_subscriptions);
}

EventSounds::EventSounds(IEventRouter& events, AudioService& audio, MapLevelDataProvider& mapLevel,
                         ILiveOpsIslandsService& islands, engine::Lazy<EntityChainService> chains)
    : _events(events), _audio(audio), _mapLevel(mapLevel), _islands(islands), _chains(chains) {
    // The level id and the hour are read when a level is loaded, so each load chooses its music
    // afresh. The evening asks for set 1 of the clips, the rest of the day for set 0.
    events.Get<LevelLoadedEvent>()
        .Subscribe([this] { _audio.PlayBaseMusic(MusicOf(_mapLevel.Data->LevelId), IsEvening() ? 1 : 0); })
        .AddTo(_subscriptions);
    ListenToTheBoard();
    ListenToFeatures();
}

// The pitch is higher for items that are higher in their chain.
void EventSounds::PlayMerge(const Entities& created) {
    if (created.empty()) return;
    // Level 1 gives step 0 and level 4 gives step 3. A level below 1 also gives 0.
    const int step = std::max(0, _chains->GetLevelInChain(created.front()->Id()) - 1);
    // The first entity alone decides about the soft chain. This goes before the healing item,
    // which may be anywhere in the list.
    if (_audio.IsOfSoftChain(*created.front())) {
        _audio.Play("MergeSoftChain", step);
    } else if (std::ranges::count(created, EntityType::TwistedHealingItem, &GameEntity::Type) > 0) {
        _audio.Play("Flower_Appear");
    } else {
        _audio.Play("MergeCommon", step);
    }
    // Comes on top of the sound above when the merge made more than one entity.
    if (created.size() > 1) _audio.Play("MergeFive", step);
}

void EventSounds::ListenToTheBoard() {
    _events.Get<MergeEvent>()
        .Subscribe([this](const Merge& merge) { PlayMerge(merge.ForGood()); })
        .AddTo(_subscriptions);
    Always<CollectionOpenedEvent>("ChestOpen");
    // The next EntitiesCreatedEvent clears the flag again, so an opened chest silences one
    // creation and the one after that is heard.
    _events.Get<CollectionOpenedEvent>().Subscribe([this] { _comeFromChest = true; }).AddTo(_subscriptions);
    Choosing<EntitiesCreatedEvent>([this](const Entities& created) -> std::string_view {
        // The chest's own sound is used for its content.
        if (std::exchange(_comeFromChest, false)) return {};
        // An energy generator gets its sound from DeliveryFinishedEvent instead. The test for
        // empty must come first, as front needs an element.
        if (created.empty() || created.front()->Type == EntityType::EnergyGenerator) return {};
        auto isOfMainChain = [this](const EntityPtr& entity) { return _islands.IsInMainChain(entity->Id()); };
        // One entity of the main chain is enough for the whole group, and the chain is asked about
        // only while the islands are active.
        return _islands.IsActive() && std::ranges::any_of(created, isOfMainChain) ? "LO_Get_Chain_Item"
                                                                                  : "CreateEntities";
    });
    Always<EntityActivationStartedEvent>("EntityActivationStart");
    Always<EntityActivatedEvent>("EntityActivationFinish");
    Always<AutoCollectablesClaimedEvent>("AutoCollectablesCollect");
    Always<EntitiesSortedEvent>("Magnet_Animation");
    Always<MergeCancelItemEvent>("Disassembly_Item");
    Choosing<AreaUnlockedEvent>(SoundOfUnlocking);
    Choosing<SourceUsedEvent>(SoundOfUsing);
    Choosing<SourceUsedEvent>(SoundOfBarrage);
    Choosing<AfterProductionFinishedEvent>(SoundOfTotem);
    Choosing<SourceGeneratorFinished>(OnlyFor(EntityType::StaticRandomSourceGenerator, "LO_Totem_Drop_Item"));
    Choosing<DeliveryFinishedEvent>(OnlyFor(EntityType::EnergyGenerator, "AreaUnlock"));
}

void EventSounds::ListenToFeatures() {
    constexpr std::string_view kManufacturing = AudioService::kManufacturingWindow,
                               kHarbor = AudioService::kHarborWindow;

    Always<HouseActivatedEvent>("EntityActivationFinish");
    Always<HouseUpgradedEvent>("HouseUpgrade");
    Choosing<SuperWorkerFinishedEvent>([](const EntityPtr& worker) {
        // With no time left the worker finishes silently.
        return worker->Get<SuperWorkerComponent>().TimeLeft > 0 ? "SuperWorkerFinish" : "";
    });

    // The subscription that was added last is called first.
    Choosing<ManufacturingGoodsAddedToQueueEvent>([kManufacturing](const EntityPtr& house) {
        return AudioService::IsPopupOpened(kManufacturing) &&
                       house->Get<ManufacturingComponent>().GoodsInProgress.empty()
                   ? "StartProduction"
                   : "";
    });
    Always<ManufacturingGoodsAddedToQueueEvent>("ManufacturingAddGoodsToQueue", kManufacturing);
    Always<ManufacturingCompletedEvent>("ManufacturingCurrentGoodsCompleted", kManufacturing);
    // Not tied to the window, unlike the other manufacturing sounds.
    Always<ManufacturingNewSlotEvent>("ManufacturingNewQueueSlotAppear");

    // An arrival is heard without the harbor window too, while the harbor sounds below need it
    // open.
    Always<HarborShipArrivedEvent>("HarborShipArrived");
    Always<HarborShipSentEvent>("HarborShipSend", kHarbor);
    Always<HarborCargoLoadedEvent>("HarborCargoLoaded", kHarbor);
    Always<HarborShipRewardCollectedEvent>("HardborCollectShipReward", kHarbor);
    Always<HarborAllShipRewardsCollectedEvent>("HarborAllShipRewardsCollected", kHarbor);
    Always<HarborCargoSlotUnlockedEvent>("HarborCargoSlotUnlock", kHarbor);
    Always<HarborShipOpenedEvent>("HarborOpenShip", kHarbor);

    Always<AnimalFedEvent>("ZooAnimalFeed");
    Always<ZooBuildingStartedBuildingEvent>("ZooBuildingStartBuilding");
    Always<ZooBuildingFinishedBuildingEvent>("ZooBuildingFinishBuilding");
    Always<AviaryUpgradeStartedEvent>("ZooAviaryStartBuilding");
    Always<AviaryUpgradedEvent>("ZooAviaryUpgrade");
    Always<AviaryAnimalAddedEvent>("ZooAddAnimalToAviary");

    Always<LotterySpinEvent>("Lottery_spin");
    Always<LotteryGetDefaultRewardEvent>("Lottery_default_reward");
    Always<LotteryGetRareRewardEvent>("Lottery_rare_reward");
    Always<TwistedAreaUnlockedEvent>("Plants_Dissapear");
    Always<TwistedAreaLockedEvent>("Plants_Growing");
    Always<StartHealingItemFlightEvent>("Shimmer_Fly_loop");
    Always<StopHealingItemFlightEvent>("Heal_Area");
}

}  // namespace game
