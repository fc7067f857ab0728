/*
 * Shows both sides of an animal trade and asks the player to confirm it. Init stores the two
 * actions and fills the items; after that either the confirm action or the cancel action runs,
 * depending on how the window is closed. _cancel is the shared switch: emptying it is what stops
 * Close from reporting a cancellation.
 */
#include "features/animals/ui/exchange/aviary_confirm_exchange_animal_popup_view_model.h"

#include <algorithm>
#include <functional>
#include <utility>

#include "engine/scene/define_component.h"
#include "features/animals/animals_info_service.h"
#include "features/animals/exchange/animals_exchange_service.h"
#include "features/animals/ui/exchange/exchange_items.h"
#include "save/config/entities/zoo_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/reward_configs.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/visual_system_settings.h"

DEFINE_COMPONENT(game::ExchangeItemViewModel)
DEFINE_COMPONENT(game::AviaryConfirmExchangeAnimalPopupViewModel)

namespace game {

using namespace engine;

void ExchangeItemViewModel::SetAnimal(const AnimalConfig& animal) {
    const auto& colors = RarityColorsOf(*_settings, animal);
    Icon = animal.IconPath;
    Color = colors.ItemColor;
    AmountColor = colors.AmountColor;
}

void ExchangeItemViewModel::SetAmount(int fewest, int most) {
    // Equal bounds give no spread: 1 and 1 yield false, 2 and 5 yield true.
    HasSpread.SetAndNotify(fewest < most);
    MaxAmount = most;
    MinAmount = fewest;
}

void AviaryConfirmExchangeAnimalPopupViewModel::Init(const std::string& animalId, const std::string& collectionId,
                                                     std::function<void()> cancel, std::function<void()> confirm) {
    _cancel = std::move(cancel);
    _confirm = std::move(confirm);
    _animalToExchangeItem->SetAnimal(_animals->GetAnimalConfig(animalId));
    _animalToExchangeItem->SetAmount(1, 1);

    const AnimalsCollectionConfig& collection = _exchange->GetAnimalsCollectionConfig(collectionId);
    // The received amount depends on the reward, so its smallest and largest counts are shown:
    // counts 3, 1, 2 give 1 and 3. The list must not be empty, as minmax requires at least one
    // element.
    const auto [fewest, most] =
        std::ranges::minmax(_configs->Get<RewardUnitConfig>(collection.RewardUnitId)->TotalCounts);
    _animalToReceiveItem->SetAnimal(_animals->GetAnimalConfig(collection.AnimalId));
    _animalToReceiveItem->SetAmount(fewest, most);
}

void AviaryConfirmExchangeAnimalPopupViewModel::ConfirmButtonClick() {
    // Ignores a press that comes while the window is already closing.
    if (IsClosing) return;
    // Must come before Close, which would otherwise call the cancel action on a confirmed trade.
    _cancel = nullptr;
    Close();
    _confirm();
}

void AviaryConfirmExchangeAnimalPopupViewModel::Close() {
    ZooWindowBase::Close();
    // The member is emptied before the call, so a second Close, even one made from inside the
    // action, finds nothing to run.
    if (auto cancel = std::exchange(_cancel, nullptr)) cancel();
}

}  // namespace game
