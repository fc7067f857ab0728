#pragma once

#include <string_view>

#include "engine/events/event.h"

namespace game {

// Knows whether the player should visit a certain map.
class IMapIndication {
public:
    virtual ~IMapIndication() = default;

    engine::Event<> IndicationUpdated;
    virtual std::string_view MapID() const = 0;
    virtual void LoadConfigs() = 0;
    virtual void UpdateIndications() = 0;
    virtual bool HasIndication() = 0;
};

}  // namespace game
