/*
 * Turns the switcher templates into components by giving each an enumeration and registering it.
 * The template decides what an unlisted state does: BaseStateSwitcher keeps the display as it was,
 * the panel and group variants hide their objects, and the value variant leaves its member alone.
 */
#include "engine/ui/widgets/image.h"
#include "save/config/entities/zoo_configs.h"
#include "save/config/liveops/live_ops_type.h"
#include "save/config/map_level_type.h"
#include "save/sections/battle_pass_level.h"
#include "ui/switchers/state_switchers.h"
#include "ui/switchers/text_color_state.h"

// The switchers for enumerations that many features use. A switcher for one feature is in that feature's folder.
namespace game {

using namespace engine;

using TextColorStateSwitcher = BaseStateSwitcher<TextColorState>;
using RarityStateSwitcher = BaseStateSwitcher<AnimalRarity>;
using BattlePassLevelStateSwitcher = BaseStateSwitcher<BattlePassLevelStatus>;
using BattlePassRewardStateSwitcher = BaseStateSwitcher<BattlePassRewardStatus>;
using MapLevelTypeSwitcher = BaseStateSwitcher<MapLevelType>;
using MapLevelPanelStateSwitcher = BasePanelStateSwitcher<MapLevelType>;
using LiveOpsObjectDecorStateSwitcher = BaseStateSwitcherGroup<LiveOpsType>;
using LiveOpsColorDecorStateSwitcher = BaseValueStateSwitcher<LiveOpsType, Graphic, Color, &Graphic::Tint>;
using LiveOpsImageDecorStateSwitcher = BaseValueStateSwitcher<LiveOpsType, Image, SpriteRef, &Image::Sprite>;

}  // namespace game

// The macro gets an alias because the commas between template arguments would split it into
// several macro arguments. Layouts use the alias as the tag, so renaming one means changing them
// too.
DEFINE_COMPONENT(game::TextColorStateSwitcher)
DEFINE_COMPONENT(game::RarityStateSwitcher)
DEFINE_COMPONENT(game::BattlePassLevelStateSwitcher)
DEFINE_COMPONENT(game::BattlePassRewardStateSwitcher)
DEFINE_COMPONENT(game::MapLevelTypeSwitcher)
DEFINE_COMPONENT(game::MapLevelPanelStateSwitcher)
DEFINE_COMPONENT(game::LiveOpsObjectDecorStateSwitcher)
DEFINE_COMPONENT(game::LiveOpsColorDecorStateSwitcher)
DEFINE_COMPONENT(game::LiveOpsImageDecorStateSwitcher)
