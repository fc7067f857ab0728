/*
 * Fills the window of a finished story quest, and sends its rewards flying when it closes.
 * Construct must come before Init, which sets the bound properties, lists the rewards and passes
 * the withheld amounts to the animator. OnBeforeClose then uses the same list and animator for the
 * flight.
 */
#include "features/progression/quests/ui/story/finished_quest_view_model.h"

#include <algorithm>

#include "engine/records/define.h"
#include "engine/scene/define_component.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/world/quest_configs.h"
#include "save/sections/map_level_data_provider.h"
#include "ui/rewards/popup_rewards_animator.h"
#include "ui/rewards/reward_list.h"
#include "ui/rewards/tiles_without_items.h"
#include "ui/sounds/play_ui_sound.h"
#include "ui/switchers/state_switchers.h"

DEFINE_RECORD(game::FinishedQuestViewModel::CharacterViewData)
DEFINE_COMPONENT(game::FinishedQuestViewModel)

namespace game {

using namespace engine;

using QuestCharacterStateSwitcher = BaseStateSwitcher<QuestCharacter>;

void FinishedQuestViewModel::Construct(IConfigManager& configs, MapLevelDataProvider& mapLevel) {
    _configs = &configs;
    _mapLevel = &mapLevel;
}

void FinishedQuestViewModel::Init(const QuestConfig& quest, ShownWallet::Withheld rewards) {
    // The character depends on the current level. A level without an entry gets the first one, so
    // the list needs at least one entry: at(0) throws on an empty list.
    auto host = std::ranges::find(_characterViewData, _mapLevel->Data->LevelId, &CharacterViewData::LevelId);
    QuestCharacter = (host != _characterViewData.end() ? *host : _characterViewData.at(0)).QuestCharacter;
    Icon = quest.IconPath;
    Name = quest.Name;
    _rewards->Show(CombineResources(quest.ResourceIDs, quest.ResourceValues));
    _rewardsAnimator->PaidBefore = std::move(rewards);
    PlayUiSound("QuestFinished");
}

// Items are on the board already, so only the other rewards fly.
void FinishedQuestViewModel::OnBeforeClose() {
    _rewardsAnimator->PlayRewardsFlight(TilesWithoutItems(*_rewards, *_configs), nullptr).Forget();
}

}  // namespace game

DEFINE_COMPONENT(game::QuestCharacterStateSwitcher)
