/*
 * Supplies the steps in which these sources differ from other harvested ones: how the last level
 * fades, what is cleared afterwards and what is reported. The report depends on a worker
 * combination stored under the entity's index, which is used once and then removed.
 */
#include "features/production/processors/resource_source_processor.h"

#include "board/entities/destroy_commands.h"
#include "engine/strings/format.h"
#include "features/production/commands/finish_production_command.h"
#include "features/production/processors/production_actions.h"
#include "features/production/producing_helper.h"
#include "framework/commands/i_commands_processor.h"
#include "save/config/entities/source_configs.h"
#include "save/config/entity_type.h"
#include "services/analytics/data/analytics_data_provider.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

ViewDestroyMethod ResourceSourceProcessor::LastView() const { return kSourceFade; }

Task<> ResourceSourceProcessor::OnGone(EntityPtr entity) {
    // Other types need no clearing beyond the finish command that has already run.
    if (entity->Type != EntityType::StaticResourceSource) co_return;
    DestroyStaticObjectsCommand clear{entity, kSourceFade, kFinishResourceSourceAction};
    co_await _commands.ExecuteWithoutSave(std::move(clear));
}

void ResourceSourceProcessor::Report(const GameEntity& entity) {
    auto& combinations = _analyticsData.Data->WorkerAssignmentCombinations;
    const std::string* combination = combinations.Find(entity.Index);
    // With no combination stored for this entity, nothing is reported.
    if (!combination) return;
    // Must come before Remove, because combination points into the collection.
    _helper.SendGeneratorAnalytics(entity, "drop", *combination, GetWorkerCount(entity, *combination));
    combinations.Remove(entity.Index);
}

std::string ResourceSourceProcessor::GetWorkerCount(const GameEntity& entity, std::string_view workersCombination) {
    // With a WorkersCount of 2, "free_worker" gives the text of 2, while another combination gives
    // "1/1" whatever the config says.
    return workersCombination == "free_worker" ? ToText(entity.ConfigAs<ResourceSourceConfig>().WorkersCount) : "1/1";
}

}  // namespace game
