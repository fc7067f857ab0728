/*
 * Holds what the window shows and the scene objects it is built from. The bound properties are
 * written by Init and its helpers, the recorded fields describe the layout, and the raw pointers
 * come from Construct.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/graphics/sprite_ref.h"
#include "engine/math/color.h"
#include "engine/scene/template.h"
#include "engine/tasks/task.h"
#include "ui/windows/animated_window_base.h"

namespace engine {
class Container;
}

namespace game {

class EntityChainService;
class ExpeditionsDataProvider;
class ExplorationRewardActions;
class IConfigManager;
class LiveOpsIslandChainItemViewModel;
class LiveOpsIslandMainChainAnimator;
struct EntityChainConfig;
struct ExpeditionConfig;
struct LiveOpsIslandColorMapLevelSettings;

// The main chain of the island that the player is on. Opening it also collects what the finds have earned.
class LiveOpsIslandMainChainViewModel final : public AnimatedWindowBase {
public:
    // Links an island to its decor. IslandID is compared with the expedition's LevelId, not with
    // its Id.
    struct IslandSettings {
        std::string IslandID;  // the id of the island's map
        engine::Ref<engine::Object> DecorRoot;
        RECORD(IslandSettings, IslandID, DecorRoot)
    };

    engine::Property<engine::Color> MainBackgroundColor{this}, FinalItemBackgroundColor{this},
        FinalItemQuestionColor{this}, HeaderTextColor{this}, DescriptionTextColor{this}, ItemGlowColor{this},
        PatternColor{this}, InnerShadowColor{this}, UnderlayColor{this};
    engine::Property<engine::SpriteRef> PatternSprite{this}, LockedItemSprite{this}, UnlockedItemSprite{this},
        DecorationSprite{this};
    // True once the last entity of the chain is explored, whether or not its reward has been
    // collected.
    engine::Property<bool> IsFinished{this};
    engine::Property<bool> IsAlternativeReward{this};

    void Construct(engine::Container& container, IConfigManager& configs, EntityChainService& chains,
                   ExpeditionsDataProvider& expeditions, ExplorationRewardActions& finds,
                   const LiveOpsIslandColorMapLevelSettings& settings);
    void Init(const ExpeditionConfig& expedition);

    BOUND(MainBackgroundColor, FinalItemBackgroundColor, FinalItemQuestionColor, HeaderTextColor, DescriptionTextColor,
          ItemGlowColor, PatternColor, InnerShadowColor, UnderlayColor, PatternSprite, LockedItemSprite,
          UnlockedItemSprite, DecorationSprite, IsFinished, IsAlternativeReward)
    RECORD_FROM(AnimatedWindowBase, LiveOpsIslandMainChainViewModel, _mainChainAnimator, _islandsSettings, _decors,
                _chainRoot, _finalRoot, _defaultItem, _finalItem)

private:
    void OnBeforeClose() override;
    void InitSettings(const std::string& levelId);
    void InitChain(const EntityChainConfig& chain);
    void AddItem(const std::string& id, const engine::TemplateRef& source, engine::Object& parent);
    // Static and with its own copy of the ids, so that collecting can go on after the window is
    // gone; finds has to outlive the task.
    static engine::Task<> CollectRewards(std::vector<std::string> ids, ExplorationRewardActions& finds);

    engine::Ref<LiveOpsIslandMainChainAnimator> _mainChainAnimator;
    std::vector<IslandSettings> _islandsSettings;
    // InitSettings hides these and then shows one DecorRoot, so a root missing from this list
    // would stay visible when another island is shown.
    std::vector<engine::Ref<engine::Object>> _decors;
    // The last entity of the chain goes under _finalRoot as a copy of _finalItem, the others under
    // _chainRoot as copies of _defaultItem.
    engine::Ref<engine::Object> _chainRoot, _finalRoot;
    engine::TemplateRef _defaultItem, _finalItem;

    // Borrowed, not owned, and null until Construct has run.
    engine::Container* _container = nullptr;
    IConfigManager* _configs = nullptr;
    EntityChainService* _chains = nullptr;
    ExpeditionsDataProvider* _expeditions = nullptr;
    ExplorationRewardActions* _finds = nullptr;
    const LiveOpsIslandColorMapLevelSettings* _settings = nullptr;
    // The animator takes the last element for the final item, so the order matters.
    std::vector<engine::Ref<LiveOpsIslandChainItemViewModel>> _items;  // in the order of the chain
};

}  // namespace game
