/*
 * Shows one story quest in detail: its progress, rewards, the land it leads to and the chain of
 * the item it asks for. SetQuest does all the filling, with SetLand and SetChainType for the parts
 * that not every quest has. Find leads the player to the quest's target and closes the window.
 * Construct has to run first, since the chains and the camera are used without a check.
 */
#include "features/progression/quests/ui/story/quest_view_model.h"

#include "board/chains/entity_chain_service.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/scene/template.h"
#include "engine/strings/format.h"
#include "features/progression/items_book/ui/chain_item_view_model.h"
#include "features/progression/quests/ui/story/quest_preview_view_model.h"
#include "framework/rewards/reward_entry.h"
#include "map/areas/area.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_root.h"
#include "map/levels/map_level_service.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/world/map_configs.h"
#include "save/config/world/quest_configs.h"
#include "ui/rewards/reward_list.h"

DEFINE_COMPONENT(game::QuestViewModel)

namespace game {

using namespace engine;

void QuestViewModel::Construct(Container& container, EntityChainService& chains, CameraRoot& camera) {
    _container = &container;
    _chains = &chains;
    _camera = camera;
}

void QuestViewModel::SetQuest(QuestPtr quest) {
    _quest = std::move(quest);
    const QuestConfig& config = *_quest->Config;
    Progress = _quest->Progress();
    Target = _quest->Target;
    // Progress 3 with target 5 reads as 3/5.
    TotalProgress = Format("{0}/{1}", *Progress, *Target);
    Ratio = ProgressRatio(Progress, Target);
    Icon = config.IconPath;
    Name = config.Name;
    // Fetched once, so that the description and the land below describe the same lead.
    const QuestLead lead = _quest->Lead();
    Description = _quest->TextFor(lead);
    IsMajor = IsMajorQuest(*_quest);
    SetLand(lead);
    _rewards->Show(CombineResources(config.ResourceIDs, config.ResourceValues));
    SetChainType();
}

// For land that he can't open yet, the window shows what he needs, so that he can save for it.
void QuestViewModel::SetLand(const QuestLead& lead) {
    IsUnderFog = lead.IsUnderFog();
    // Leaves FromLevel and Wands as they were, so they only mean something while IsUnderFog is
    // true.
    if (!IsUnderFog) return;
    const LevelAreaConfig* land = lead.Land()->Config;
    FromLevel = MapLevelService::GetLevelToReveal(*land);
    const auto* priced = dynamic_cast<const ResourcesLevelAreaConfig*>(land);
    // Land whose config has no price in resources shows 0.
    Wands = priced ? priced->WandsToUnlock : 0;
}

void QuestViewModel::SetChainType() {
    // Clears the items of an earlier quest before any return below, so that they can't linger.
    _chainParent->DestroyChildren();
    const auto* aboutItem = dynamic_cast<const IHasChainQuest*>(_quest.get());
    const EntityChain* chain = aboutItem ? _chains->GetChainOfEntity(aboutItem->EntityID()) : nullptr;
    // The description stands in for the chain, both for quests about no item and for items without
    // a chain.
    HasDescription = !chain;
    if (!aboutItem) return;
    // Only a warning: the gift from the shop has no chain, and its quest shows the description instead.
    if (!chain) return LogWarning("Cant find Chain for entity " + aboutItem->EntityID());

    for (const GameEntityConfig* member : chain->EntityConfigs) {
        if (!member) continue;
        // Goes before each item but the first, so members A, B, C give two separators.
        if (!_chainParent->Children().empty()) _separatorTemplate->Copy({.Parent = _chainParent.Get()});
        auto& item =
            _chainItemTemplate->CopyAs<ChainItemViewModel>({.Parent = _chainParent.Get(), .Injector = _container});
        item.IsActive = true;
        item.ID = member->Id;
        item.Icon = member->IconPath;
        item.IsLocked = !_chains->IsEntityExplored(member->Id);
        // Marks the item that the quest asks for among the members of its chain.
        item.IsHighlighted = member->Id == aboutItem->EntityID();
    }
}

void QuestViewModel::Find() {
    // A second tap during closing must not start another search.
    if (IsClosing) return;
    // While the camera's input is blocked, the window just closes and no search starts.
    if (!_camera->InputProcessor->IsBlocked()) _quest->FindTarget();
    Close();
}

}  // namespace game
