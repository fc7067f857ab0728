/*
 * Routes start, finish and product requests to the processor bound to an entity type. Starting and
 * finishing share Process, which takes the processor's method as a member pointer, so lookup and
 * error handling exist once. A cell without an entity, or a type without a processor, is logged
 * and the task ends without work.
 */
#include "features/production/producing_service.h"

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "features/production/processors/bind_processor.h"
#include "map/i_entity_map.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

bool ProducingService::CanStart(const GameEntity& entity) const {
    // For a type without a processor the answer is false, and ProcessorOf logs an error at each
    // such query.
    const IProducingProcessor* processor = ProcessorOf(entity.Type);
    return processor && processor->CanStart(entity);
}

Task<> ProducingService::StartProducing(int x, int y) { return Process(x, y, &IProducingProcessor::ProcessStart); }

Task<> ProducingService::FinishProducing(int x, int y) { return Process(x, y, &IProducingProcessor::ProcessFinish); }

void ProducingService::SetProduct(std::string productID) {
    // Goes to the processor for Character, whatever is producing at the moment.
    if (IProducingProcessor* characters = ProcessorOf(EntityType::Character))
        characters->SetProduct(std::move(productID));
}

Task<> ProducingService::Process(int x, int y, Step step) {
    EntityPtr entity = _map.GetEntityOnCell({x, y});
    if (!entity) {
        LogError(Format("There is no entity at {0}:{1}", x, y));
    } else if (IProducingProcessor* processor = ProcessorOf(entity->Type)) {
        co_await (processor->*step)(entity);
    }
}

IProducingProcessor* ProducingService::ProcessorOf(EntityType type) const {
    if (const auto* row = FindForType<ProcessorRow>(_services, type)) return &row->Resolve(_services);
    LogError(Format("No processor for entity type {0}", type));
    return nullptr;
}

}  // namespace game
