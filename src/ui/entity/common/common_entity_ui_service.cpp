/*
 * Builds both overlay controllers through the container and stores each under its type, where
 * Show, Has and Hide look it up. The service owns them for its whole life.
 */
#include "ui/entity/common/common_entity_ui_service.h"

#include "engine/container/container.h"
#include "ui/entity/common/merge_chain_entity_ui_controller.h"
#include "ui/entity/common/merge_counter_entity_ui_controller.h"

using namespace engine;

namespace game {

CommonEntityUIService::CommonEntityUIService(Container& container) {
    _controllers[CommonEntityUIType::MergeCounter] = container.Build<MergeCounterEntityUIController>();
    _controllers[CommonEntityUIType::MergeChain] = container.Build<MergeChainEntityUIController>();
}

}  // namespace game
