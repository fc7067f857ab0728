/*
 * Fills and closes the three windows that celebrate an aviary or an animal chain. Each SetEntity
 * picks the picture, animal and rewards from a config and passes them to the shared Show, which
 * sets the bound properties and the reward tiles. On closing, those same tiles are the starting
 * point of the reward flight, so Show has to come first.
 */
#include "features/animals/ui/zoo_reward_windows.h"

#include <span>
#include <utility>

#include "engine/scene/define_component.h"
#include "features/animals/animals_info_service.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/entities/zoo_configs.h"
#include "simulation/entities/game_entity.h"
#include "ui/rewards/popup_rewards_animator.h"
#include "ui/rewards/reward_list.h"
#include "ui/rewards/reward_object_ui_controller.h"

DEFINE_COMPONENT(game::ZooRewardWindow)
DEFINE_COMPONENT(game::AviaryUnlockedViewModel)
DEFINE_COMPONENT(game::AviaryCompletedViewModel)
DEFINE_COMPONENT(game::AnimalChainUnlockedViewModel)

namespace game {

using namespace engine;

void ZooRewardWindow::SetPaidBefore(ShownWallet::Withheld rewards) { rewardsAnimator->PaidBefore = std::move(rewards); }

// The ids and amounts are two parallel lists, which CombineResources turns into reward entries.
void ZooRewardWindow::Show(const std::string& icon, const std::string& animalId, std::span<const std::string> rewardIds,
                           std::span<const int> amounts) {
    Icon = icon;
    // The title is the animal's name even when the window is about an aviary.
    Name = _animals->GetAnimalConfig(animalId).Name;
    _rewards->Show(CombineResources(rewardIds, amounts));
}

// Forget means that closing doesn't wait for the flight to end.
void ZooRewardWindow::OnBeforeClose() { rewardsAnimator->PlayRewardsFlight(_rewards->Tiles(), nullptr).Forget(); }

void ZooRewardWindow::OnWindowClose() { rewardObjectUIController->SpawnWorldRewardsAndDestroy(); }

void AviaryUnlockedViewModel::SetEntity(const GameEntity& aviary) {
    const auto& config = aviary.ConfigAs<AviaryConfig>();
    Show(config.IconPath, config.AnimalID, config.UnlockRewardIDs, config.UnlockRewardValues);
}

void AviaryCompletedViewModel::SetEntity(const GameEntity& aviary) {
    const auto& config = aviary.ConfigAs<AviaryConfig>();
    Show(config.CompletedIcon, config.AnimalID, config.CompletedRewardIDs, config.CompletedRewardValues);
}

// The last animal's config carries the rewards of the whole chain, so no other member of the chain
// is looked up.
void AnimalChainUnlockedViewModel::SetEntity(const AnimalConfig& finalAnimal) {
    Show(finalAnimal.ItemsBookMainIcon, finalAnimal.Id, finalAnimal.ChainRewardIDs, finalAnimal.ChainRewardValues);
}

}  // namespace game
