/*
 * Builds the triggers that configs name by text id. Build makes one composite per config and fills
 * it through BuildList, which pairs ids with parameters and asks TryGetTriggerById for each pair.
 * That method finds the id in a fixed table, whose row holds the function that constructs the
 * right class through the container. An id that isn't in the table is logged and left out, and the
 * rest of the config is still built. Nothing here calls Init, so constructing a trigger doesn't
 * yet subscribe it.
 */
#include "liveops/framework/triggers/triggers_builder_service.h"

#include <algorithm>

#include "engine/container/container.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "liveops/framework/triggers/activateable_type_tag.h"
#include "liveops/framework/triggers/kinds/binded_live_ops_trigger.h"
#include "liveops/framework/triggers/kinds/board_triggers.h"
#include "liveops/framework/triggers/kinds/building_triggers.h"
#include "liveops/framework/triggers/kinds/progress_triggers.h"
#include "liveops/framework/triggers/kinds/shop_triggers.h"
#include "liveops/framework/triggers/kinds/time_triggers.h"
#include "save/config/liveops/activateable_config.h"

namespace game {

using namespace engine;

namespace {

// One row of the table: the id that configs use and the function that makes its trigger. Make is a
// plain function pointer, which lets the whole table be constexpr.
struct TriggerKind {
    std::string_view Id;  // the same as the trigger's tag
    std::unique_ptr<BaseTrigger> (*Make)(Container&, const TriggerSetup&);
};

// Each instance has the same signature, whatever T's constructor takes, so all of them fit into
// TriggerKind::Make. Only the setup is passed on; the services that the constructor also asks for
// have to come from the container.
template <class T>
std::unique_ptr<BaseTrigger> MakeTrigger(Container& container, const TriggerSetup& setup) {
    return container.Build<T>(setup);
}

// A new kind of trigger needs a row here, or its id is reported as not found. The ids are matched
// exactly against config text and often differ from the class names ("LowEnergy" makes an
// EnergyTrigger), so a class can be renamed freely but an id can't. Ids must be unique, since the
// search takes the first match.
constexpr TriggerKind kTriggerKinds[] = {
    {ActivateableTypeTag::kDate, MakeTrigger<DateTrigger>},
    {ActivateableTypeTag::kStartTime, MakeTrigger<StartTimeTrigger>},
    {"PlayerLevel", MakeTrigger<PlayerLevelTrigger>},
    {"ZooLevel", MakeTrigger<ZooLevelTrigger>},
    {"ItemReceiving", MakeTrigger<ItemReceivingTrigger>},
    {ActivateableTypeTag::kDay, MakeTrigger<SpecificDayEntranceTrigger>},
    {"TutorialStep", MakeTrigger<TutorialFinishedTrigger>},
    {"LowEnergy", MakeTrigger<EnergyTrigger>},
    {"WorkerShortage", MakeTrigger<NoFreeWorkersTrigger>},
    {"SpaceLack", MakeTrigger<NotEnoughSpaceTrigger>},
    {"AviaryOpening", MakeTrigger<AviaryUnlockedTrigger>},
    {"BattlePassLevelPassed", MakeTrigger<BattlePassLevelPassedTrigger>},
    {"AreaUnlocked", MakeTrigger<AreaUnlockedTrigger>},
    {"HouseUnlock", MakeTrigger<HouseUnlockedTrigger>},
    {"HousePartBuilt", MakeTrigger<HousePartBuiltTrigger>},
    {"EnergyShopClosed", MakeTrigger<CloseEnergyShopTrigger>},
    {"PurchaseShopClosed", MakeTrigger<ClosePurchaseShopTrigger>},
    {"WasPurchased", MakeTrigger<WasPurchasedTrigger>},
    {"AviarySettle", MakeTrigger<AviarySettleTrigger>},
    {"TimeOutEnergyGenCollected", MakeTrigger<TimeOutEnergyGenCollectedTrigger>},
    {"EntityCountLess", MakeTrigger<EntityCountLessTrigger>},
    {"EntityCountMore", MakeTrigger<EntityCountMoreTrigger>},
    {"InactiveObjectsCount", MakeTrigger<InactiveObjectsCountTrigger>},
    {ActivateableTypeTag::kEntrancePerDay, MakeTrigger<SpecificEntranceCountPerDayTrigger>},
    {"InactiveEntityWithLevelAppear", MakeTrigger<InactiveEntityWithLevelAppearTrigger>},
    {"HasObjectsWithMaxLevel", MakeTrigger<HasObjectsWithMaxLevelTrigger>},
    {"HasCompletedSourceGenerator", MakeTrigger<HasCompletedSourceGeneratorTrigger>},
    {"IsPayer", MakeTrigger<IsPayerTrigger>},
    {ActivateableTypeTag::kBindedLiveOps, MakeTrigger<BindedLiveOpsTrigger>},
};

}  // namespace

// The result has one composite for each config, in the same order, even if some of the config's
// triggers were left out.
CompositeTriggers TriggersBuilderService::Build(ActivateableType type,
                                                std::span<const ActivateableConfig* const> configs) {
    CompositeTriggers composites;
    for (const ActivateableConfig* config : configs) {
        // The composite is allocated separately, so this reference stays good for the rest of the
        // pass.
        CompositeTrigger& composite = *composites.emplace_back(std::make_unique<CompositeTrigger>(type, *config));
        for (auto& trigger : BuildList(config->Id, config->DeactivationTriggers, config->DeactivationTriggersParams))
            composite.AddDeactivationTrigger(std::move(trigger));
        for (auto& trigger : BuildList(config->Id, config->ActivationTriggers, config->ActivationTriggersParams))
            composite.AddActivationTrigger(std::move(trigger));
        // A config that lists no activation triggers gets the bound live-ops trigger with an empty
        // parameter. The test is on the config's list, not on what was built: a config whose only
        // id is unknown doesn't get this default. The result isn't tested for null, which relies
        // on the kBindedLiveOps row staying in the table.
        if (config->ActivationTriggers.empty())
            composite.AddActivationTrigger(TryGetTriggerById(config->Id, ActivateableTypeTag::kBindedLiveOps, ""));
    }
    return composites;
}

std::unique_ptr<BaseTrigger> TriggersBuilderService::TryGetTriggerById(std::string_view activateableId,
                                                                       std::string_view triggerId,
                                                                       std::string_view parameter) {
    const TriggerKind* kind = std::ranges::find(kTriggerKinds, triggerId, &TriggerKind::Id);
    if (kind == std::end(kTriggerKinds)) {
        LogError(Format("Class {0} not found in project.", triggerId));
        return nullptr;
    }
    // kind->Id equals triggerId but points at the table's constant text, which lives as long as
    // the program, whereas the caller's text may not.
    return kind->Make(_container, {activateableId, kind->Id, parameter, _processor, _events});
}

std::vector<std::unique_ptr<BaseTrigger>> TriggersBuilderService::BuildList(std::string_view activateableId,
                                                                            std::span<const std::string> triggerIds,
                                                                            std::span<const std::string> parameters) {
    std::vector<std::unique_ptr<BaseTrigger>> triggers;
    // The two lists belong together by index, and the shorter one sets the limit: three ids with
    // two parameters give two triggers at most, and surplus parameters are ignored.
    for (size_t i = 0; i < std::min(triggerIds.size(), parameters.size()); ++i) {
        // An unknown id gives null and is skipped. The later ids keep their own parameters,
        // because both lists are read with the same i.
        if (auto trigger = TryGetTriggerById(activateableId, triggerIds[i], parameters[i]))
            triggers.push_back(std::move(trigger));
    }
    return triggers;
}

}  // namespace game
