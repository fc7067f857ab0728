/*
 * Defines the record classes declared in the live-ops headers, one line for each config struct.
 * Keeping these definitions in one source file lets the headers be included in many places while
 * each definition exists once. A struct added to those headers needs its line here as well.
 */
#include "save/config/define_config.h"
#include "save/config/liveops/activateable_config.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/liveops/live_ops_configs.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/config/liveops/offer_configs.h"

// DEFINE_CONFIG takes the bare class name. MiniLiveOpsConfig below is the exception: its line
// gives the qualified C++ name and spells out a full name with an extra LiveOps part. Keep that
// text as it is unless whatever refers to the record by name changes too.
DEFINE_CONFIG(ActivateableConfig)

DEFINE_CONFIG(LiveOpsConfig)
DEFINE_CONFIG(SkipTimerBySoftLiveOpsConfig)
DEFINE_CONFIG(TimeReductionLiveOpsConfig)
DEFINE_NAMED_RECORD(game::MiniLiveOpsConfig, "Model.Configs.LiveOps.MiniLiveOpsConfig")
DEFINE_CONFIG(MiniLiveOpsLevelConfig)
DEFINE_CONFIG(BattlePassCommonConfig)
DEFINE_CONFIG(BattlePassLevelConfig)

DEFINE_CONFIG(MainLiveOpsConfig)
DEFINE_CONFIG(MainLiveOpsMetaConfig)
DEFINE_CONFIG(MainLiveOpsItemsBookConfig)
DEFINE_CONFIG(ItemBookPopupConfig)
DEFINE_CONFIG(RecordRewardConfig)
DEFINE_CONFIG(DovoredoVaruConfig)
DEFINE_CONFIG(DovoredoVaruLineConfig)
DEFINE_CONFIG(DovoredoVaruMultiplierConfig)
DEFINE_CONFIG(DovoredoVaruRewardConfig)
DEFINE_CONFIG(DovoredoVaruAdditionalRewardConfig)
DEFINE_CONFIG(PelkoShowConfig)
DEFINE_CONFIG(PelkoShowStageConfig)
DEFINE_CONFIG(PelkoShowStepConfig)
DEFINE_CONFIG(LotteryConfig)
DEFINE_CONFIG(LotteryWheelLevelConfig)
DEFINE_CONFIG(LotteryLevelsConfig)
DEFINE_CONFIG(LotteryRewardsConfig)
DEFINE_CONFIG(LotteryProgressConfig)

DEFINE_CONFIG(LiveOpsIslandConfig)
DEFINE_CONFIG(ExpeditionConfig)
DEFINE_CONFIG(LiveOpsIslandRewardConfig)
DEFINE_CONFIG(ParkHealingLiveOpsConfig)
DEFINE_CONFIG(TwistedParkVariantConfig)
DEFINE_CONFIG(HealingItemRewardConfig)
DEFINE_CONFIG(TwistedParkDailyRewardsConfig)

DEFINE_CONFIG(OfferCommonConfig)
DEFINE_CONFIG(OfferChainConfig)
DEFINE_CONFIG(OfferEnergyGeneratorConfig)
DEFINE_CONFIG(PiggyBankOfferConfig)
DEFINE_CONFIG(OfferConcreteConfig)
DEFINE_CONFIG(EntityOfferConfig)
DEFINE_CONFIG(MergeOfferParametersConfig)
