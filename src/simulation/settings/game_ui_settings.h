/*
 * Gathers the templates for bubbles, popups, highlights and effects in one struct, together with
 * one time threshold. It holds data only: which template fits a situation is decided by the code
 * that reads it. Each field stands in two places, its declaration and the RECORD list at the end,
 * so adding, renaming or removing one means changing both. The record is defined in
 * system_settings_installer.cpp, where InstallSystemSettings also binds the struct in the
 * container.
 */
#pragma once

#include "engine/records/describe.h"
#include "engine/scene/template.h"

namespace game {

// The templates of the bubbles and small views over entities and areas.
struct GameUISettings {
    // With the default of 0, no time is too short. With 3, for example, something that takes 2
    // seconds gets no bubble, and something that takes 5 seconds gets one.
    float MinUpdatableTimeToShowTimer = 0;  // in seconds; for a shorter time there is no bubble

    // ---- sources, generators and collections
    engine::TemplateRef ResourceSourceBubbleIdleTemplate;
    // An idle source has two fields, the one above and the OnTap one below; progress and readiness
    // have one each in this set.
    engine::TemplateRef ResourceSourceBubbleInProgressTemplate;
    engine::TemplateRef ResourceSourceBubbleReadyTemplate;
    engine::TemplateRef ResourceSourceBubbleIdleOnTapTemplate;
    // Sources that block an area have their own set of three, which has no field for progress. The
    // names end in ViewModel, but the type is the same TemplateRef as for the fields that end in
    // Template, so they are used in the same way.
    engine::TemplateRef AreaBlockingResourceSourceBubbleIdleViewModel;
    engine::TemplateRef AreaBlockingResourceSourceBubbleReadyViewModel;
    engine::TemplateRef AreaBlockingResourceSourceBubbleOnTapViewModel;
    // The RECORD list below spells this name in the same way; the two must stay identical, or the
    // struct doesn't compile.
    engine::TemplateRef ProductResourceSourveBubbleInProgressOnTapTemplate;
    engine::TemplateRef SourceGeneratorBubbleIdleTemplate;
    engine::TemplateRef CollectableBubbleOnTapTemplate;
    engine::TemplateRef StubBubbleReadyToActivateTemplate;

    // ---- characters and houses
    engine::TemplateRef CharacterBubblePreOrderTemplate;
    engine::TemplateRef CharacterBubbleInProgressTemplate;
    engine::TemplateRef CharacterBubbleReadyTemplate;
    engine::TemplateRef HouseBubbleIdleTemplate;
    // This field and the two after it are for a house that is already built, so they are kept
    // apart from the idle one above.
    engine::TemplateRef HouseBubbleAfterBuiltTemplate;
    engine::TemplateRef HouseBubbleBuiltIdleTemplate;
    engine::TemplateRef HouseBubbleBuiltRatingTemplate;
    engine::TemplateRef HouseCreateResourcesBubbleOnTapTemplate;
    engine::TemplateRef AssignWorkerBubbleOnTapTemplate;

    // ---- super workers
    engine::TemplateRef SuperWorkerBar;
    // Like the bar above and the field below, this name has no Template suffix, though it is a
    // template reference too.
    engine::TemplateRef SuperWorkerPopup;
    engine::TemplateRef SuperWorkerInProgress;
    // Unlike the three fields above, this one is for a bubble over an entity.
    engine::TemplateRef EntityBubbleCanUseSuperWorkerTemplate;

    // ---- merging, tools and boosters
    engine::TemplateRef MergeFiveBonusBubbleTemplate;
    engine::TemplateRef UniversalMergeEntityBubbleOnTapViewModel;
    engine::TemplateRef MergeCounterViewModel;
    engine::TemplateRef MergeChainViewModel;
    engine::TemplateRef ToolBoxActionBubbleTemplate;
    // Belongs to the mode that GameState::IsInRemovingMode marks. It highlights cells, so it isn't
    // tied to an entity as a bubble is.
    engine::TemplateRef RemovingModeCellHighlightTemplate;
    engine::TemplateRef ActivateBoosterTemplate;

    // ---- areas
    engine::TemplateRef LevelAreaUnrevealedBubbleTemplate;
    // Locked and unrevealed are separate states of an area, each with its own bubble.
    engine::TemplateRef LevelAreaLockedBubbleTemplate;
    engine::TemplateRef LevelAreaResourcesBubbleUnlockOnTapTemplate;

    // ---- the aviary, the zoo and animals
    engine::TemplateRef AviaryPreBuildTemplate;
    engine::TemplateRef AviaryUpgradeFinishedTemplate;
    engine::TemplateRef AviaryProductionReadyTemplate;
    engine::TemplateRef AviaryReadyForUpgradeTemplate;
    engine::TemplateRef AviaryBrokenTemplate;
    engine::TemplateRef AviaryRepairBubbleTemplate;
    engine::TemplateRef AnimalFeedTemplate;
    engine::TemplateRef AddAnimalTemplate;
    // An effect, not a bubble.
    engine::TemplateRef AnimalFedVfxTemplate;
    engine::TemplateRef AnimalBubbleAddToInventoryTemplate;
    engine::TemplateRef BuildBubbleTemplate;

    // ---- the harbor
    engine::TemplateRef HarborLockedBubbleTemplate;
    engine::TemplateRef HarborNewShipBubbleTemplate;
    engine::TemplateRef HarborUpgradedShipBubbleTemplate;
    engine::TemplateRef HarborRewardBubbleTemplate;
    engine::TemplateRef HarborPreOrderBubbleTemplate;

    // ---- energy generators
    engine::TemplateRef EnergyGeneratorBubbleReadyTemplate;
    engine::TemplateRef EnergyGeneratorInfoTemplate;
    engine::TemplateRef InfoDotTemplate;

    // ---- reward objects and added resources
    engine::TemplateRef RewardObjectTemplate;
    // Two variants of the same bubble. Nothing here chooses between them; the code that shows the
    // bubble must do that.
    engine::TemplateRef AddedResourceBubbleTemplateDefault;
    engine::TemplateRef AddedResourceBubbleTemplateHouse;

    // ---- others
    engine::TemplateRef ErrorVisualTemplate;
    engine::TemplateRef CommonBubbleInfoTemplate;
    engine::TemplateRef HealBubbleInfoTemplate;
    engine::TemplateRef LiveOpsActiveBubble;
    engine::TemplateRef LifeTimeBubbleViewModel;
    engine::TemplateRef DecoratingBubble;

    // Keeps the order of the declarations, section by section, so a field that was forgotten can
    // be found by reading both lists side by side.
    RECORD(GameUISettings, MinUpdatableTimeToShowTimer, ResourceSourceBubbleIdleTemplate,
           ResourceSourceBubbleInProgressTemplate, ResourceSourceBubbleReadyTemplate,
           ResourceSourceBubbleIdleOnTapTemplate, AreaBlockingResourceSourceBubbleIdleViewModel,
           AreaBlockingResourceSourceBubbleReadyViewModel, AreaBlockingResourceSourceBubbleOnTapViewModel,
           ProductResourceSourveBubbleInProgressOnTapTemplate, SourceGeneratorBubbleIdleTemplate,
           CollectableBubbleOnTapTemplate, StubBubbleReadyToActivateTemplate, CharacterBubblePreOrderTemplate,
           CharacterBubbleInProgressTemplate, CharacterBubbleReadyTemplate, HouseBubbleIdleTemplate,
           HouseBubbleAfterBuiltTemplate, HouseBubbleBuiltIdleTemplate, HouseBubbleBuiltRatingTemplate,
           HouseCreateResourcesBubbleOnTapTemplate, AssignWorkerBubbleOnTapTemplate, SuperWorkerBar, SuperWorkerPopup,
           SuperWorkerInProgress, EntityBubbleCanUseSuperWorkerTemplate, MergeFiveBonusBubbleTemplate,
           UniversalMergeEntityBubbleOnTapViewModel, MergeCounterViewModel, MergeChainViewModel,
           ToolBoxActionBubbleTemplate, RemovingModeCellHighlightTemplate, ActivateBoosterTemplate,
           LevelAreaUnrevealedBubbleTemplate, LevelAreaLockedBubbleTemplate,
           LevelAreaResourcesBubbleUnlockOnTapTemplate, AviaryPreBuildTemplate, AviaryUpgradeFinishedTemplate,
           AviaryProductionReadyTemplate, AviaryReadyForUpgradeTemplate, AviaryBrokenTemplate,
           AviaryRepairBubbleTemplate, AnimalFeedTemplate, AddAnimalTemplate, AnimalFedVfxTemplate,
           AnimalBubbleAddToInventoryTemplate, BuildBubbleTemplate, HarborLockedBubbleTemplate,
           HarborNewShipBubbleTemplate, HarborUpgradedShipBubbleTemplate, HarborRewardBubbleTemplate,
           HarborPreOrderBubbleTemplate, EnergyGeneratorBubbleReadyTemplate, EnergyGeneratorInfoTemplate,
           InfoDotTemplate, RewardObjectTemplate, AddedResourceBubbleTemplateDefault, AddedResourceBubbleTemplateHouse,
           ErrorVisualTemplate, CommonBubbleInfoTemplate, HealBubbleInfoTemplate, LiveOpsActiveBubble,
           LifeTimeBubbleViewModel, DecoratingBubble)
};

}  // namespace game
