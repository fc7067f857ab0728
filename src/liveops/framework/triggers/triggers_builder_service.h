#pragma once

#include <span>

#include "liveops/framework/triggers/composite_trigger.h"

namespace engine {
class Container;
}

namespace game {

class IEventRouter;
class TriggersProcessor;

// Turns the trigger lists of configs into composites.
class TriggersBuilderService {
public:
    TriggersBuilderService(engine::Container& container, TriggersProcessor& processor, IEventRouter& events)
        : _container(container), _processor(processor), _events(events) {}

    CompositeTriggers Build(ActivateableType type, std::span<const ActivateableConfig* const> configs);
    // Logs an error and returns null for an unknown id.
    std::unique_ptr<BaseTrigger> TryGetTriggerById(std::string_view activateableId, std::string_view triggerId,
                                                   std::string_view parameter);

private:
    // Ids without a parameter are left out.
    std::vector<std::unique_ptr<BaseTrigger>> BuildList(std::string_view activateableId,
                                                        std::span<const std::string> triggerIds,
                                                        std::span<const std::string> parameters);

    engine::Container& _container;
    TriggersProcessor& _processor;
    IEventRouter& _events;
};

}  // namespace game
