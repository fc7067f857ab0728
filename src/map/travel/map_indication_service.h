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

// The badges that call the player to another map level.
class MapIndicationService final : public IConfigRequester, public engine::IDisposable, public engine::Tracked {
public:
    MapIndicationService(engine::All<IMapIndication> indications, IEventRouter& events);

    engine::Event<> IndicationsUpdated;

    void LoadConfigs() override;
    // Once: from here on it passes on what the indications notice themselves.
    void Initalize();
    void UpdateIndications();
    // False for a level without an indication.
    bool HasIndication(std::string_view levelId) const;
    // Of any level.
    bool HasIndication() const;
    void Dispose() override;

private:
    engine::OrderedMap<std::string, IMapIndication*> _indications;
    DisposableCollection _subscriptions;
};

}  // namespace game
