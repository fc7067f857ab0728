#pragma once

#include <string>
#include <string_view>

#include "engine/collections/ordered_map.h"
#include "engine/container/injected.h"
#include "engine/events/event.h"
#include "engine/scene/ref.h"
#include "framework/disposables/disposable_collection.h"
#include "save/config/i_config_requester.h"

namespace game {

class IEventRouter;
class IMapIndication;
class MapLevelDataProvider;

// The badges that tell the player to visit another map.
class MapIndicationService final : public IConfigRequester, public engine::IDisposable, public engine::Tracked {
public:
    MapIndicationService(engine::All<IMapIndication> indications, MapLevelDataProvider& mapLevel, IEventRouter& events);

    engine::Event<> IndicationsUpdated;

    void LoadConfigs() override;
    // Called once. After this, it also reports changes that the indications notice by themselves.
    void Initalize();
    void UpdateIndications();
    // False when the map has no indication.
    bool HasIndication(std::string_view levelId) const;
    // For any map but the one where the player is.
    bool HasIndication() const;
    void Dispose() override;

private:
    MapLevelDataProvider& _mapLevel;
    engine::OrderedMap<std::string, IMapIndication*> _indications;
    DisposableCollection _subscriptions;
};

}  // namespace game
