/*
 * Opens the zoo's windows by two routes: most requests go through the UI service with a function
 * that fills the window, while help and one form of the chain window are awaited from the UI
 * manager directly. Celebrations take a detour: an event or a caller tells the news a kind and an
 * id, and the handler registered for that kind later turns the id into a window action. On that
 * way the rewards are withheld from the shown wallet and handed to the window once it is filled.
 */
#include "features/animals/ui/zoo_windows.h"

#include <functional>

#include "board/entities/entity_lists.h"
#include "features/animals/animals_info_service.h"
#include "features/animals/ui/aviary/aviary_add_animal_view_model.h"
#include "features/animals/ui/aviary/aviary_unlock_info_view_model.h"
#include "features/animals/ui/aviary/aviary_view_model.h"
#include "features/animals/ui/inventory/zoo_inventory_add_slots_popup_view_model.h"
#include "features/animals/ui/zoo_reward_windows.h"
#include "framework/events/catalogue/animal_events.h"
#include "framework/events/i_event_router.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/entities/zoo_configs.h"
#include "save/constants.h"
#include "save/sections/player_data.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "ui/counters/shown_wallet.h"
#include "ui/help/tutorial_help_view_model.h"
#include "ui/sequence/news.h"
#include "ui/sequence/ui_service.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

using namespace engine;

namespace {

// Fills a window whose rewards have been granted before it opens.
template <class Window>
std::function<void(Window&)> HandingOver(ShownWallet::Withheld rewards, std::function<void(Window&)> fill) {
    // The lambda is mutable because it gives its rewards away. The exchange leaves an empty value
    // behind, so a second call of the same function object would fill the window but hand over
    // nothing.
    return [rewards = std::move(rewards), fill = std::move(fill)](Window& window) mutable {
        fill(window);
        window.SetPaidBefore(std::exchange(rewards, {}));
    };
}

}  // namespace

void ZooWindows::Subscribe(const GameState& state) {
    // Builds a news handler from one of the Show methods. The aviary is looked up by id when the
    // handler runs, not when the news is told, and an id that no longer matches yields a null
    // action. The state is captured by reference and must outlive the handlers.
    auto ofAviary = [this, &state](GameActionPtr (ZooWindows::*show)(const EntityPtr&)) {
        return [this, &state, show](const std::string& id) {
            const EntityPtr aviary = FirstWithId(state, id);
            return aviary ? (this->*show)(aviary) : nullptr;
        };
    };
    _news.TellBy(NewsKind::AviaryUnlocked, ofAviary(&ZooWindows::ShowUnlocked));
    _news.TellBy(NewsKind::AviaryCompleted, ofAviary(&ZooWindows::ShowCompleted));
    _news.TellBy(NewsKind::AnimalChain,
                 [this](const std::string& id) { return ShowChain(_animals.GetAnimalConfig(id)); });
    _events.Get<AviaryUnlockedEvent>()
        .Subscribe([this](const EntityPtr& aviary) { _news.Tell(NewsKind::AviaryUnlocked, aviary->Id()); })
        .AddTo(_subscriptions);
    _events.Get<AviaryUpgradedEvent>()
        .Subscribe([this](const EntityPtr& aviary) {
            const auto& component = aviary->Get<AviaryComponent>();
            // Upgrades below the top stay silent: with a MaxLevel of 5, reaching level 4 tells
            // nothing and reaching 5 tells the news.
            if (component.Level == component.MaxLevel) _news.Tell(NewsKind::AviaryCompleted, aviary->Id());
        })
        .AddTo(_subscriptions);
}

GameActionPtr ZooWindows::ShowUnlocked(const EntityPtr& aviary) {
    const auto& config = aviary->ConfigAs<AviaryConfig>();
    // Withhold is an argument, so it runs while the action is being made, before the window opens.
    // The pointer to the aviary is captured by value because the filling happens after this method
    // has returned.
    return _ui.ShowWindow<AviaryUnlockedViewModel>(
        HandingOver<AviaryUnlockedViewModel>(
            _wallet.Withhold(CombineResources(config.UnlockRewardIDs, config.UnlockRewardValues)),
            [aviary](auto& window) { window.SetEntity(*aviary); }),
        Constants::UI::kOpening);
}

GameActionPtr ZooWindows::ShowCompleted(const EntityPtr& aviary) {
    const auto& config = aviary->ConfigAs<AviaryConfig>();
    return _ui.ShowWindow<AviaryCompletedViewModel>(
        HandingOver<AviaryCompletedViewModel>(
            _wallet.Withhold(CombineResources(config.CompletedRewardIDs, config.CompletedRewardValues)),
            [aviary](auto& window) { window.SetEntity(*aviary); }),
        Constants::UI::kOpening);
}

// With OpenIfAffordable the panel opens only if CanUpgrade is true, which is read after the window
// has been given this aviary and updated.
void ZooWindows::ShowAviary(const EntityPtr& aviary, UpgradePanel upgradePanel) {
    _ui.ShowWindow<AviaryViewModel>([aviary, upgradePanel](auto& window) {
        window.SetEntity(aviary);
        window.UpdateData();
        if (upgradePanel == UpgradePanel::Open || *window.CanUpgrade) window.DisplayUpgradePanel();
    });
}

void ZooWindows::ShowAviaryWithNewAnimal(const EntityPtr& aviary) {
    _ui.ShowWindow<AviaryViewModel>([aviary](auto& window) {
        window.SetEntity(aviary);
        window.UpdateData();
        window.AnimateAddAnimal(true);
    });
}

void ZooWindows::ShowUnlockInfo(const EntityPtr& aviary) {
    _ui.ShowWindow<AviaryUnlockInfoViewModel>([aviary](auto& window) { window.SetEntity(*aviary); });
}

// The page is taken by value because it is used after the co_await, when a caller's string might
// be gone.
Task<> ZooWindows::ShowHelp(std::string page) {
    auto help = co_await _manager.ShowInstanceAsync<TutorialHelpViewModel>();
    help->ShowClosable(page, _player.Data->MapLevelId);
}

void ZooWindows::QueueChainUnlocked(const AnimalConfig& finalAnimal) {
    _news.Tell(NewsKind::AnimalChain, finalAnimal.Id);
}

// The config is captured by reference, so it must stay alive until the window has been filled.
GameActionPtr ZooWindows::ShowChain(const AnimalConfig& finalAnimal) {
    return _ui.ShowWindow<AnimalChainUnlockedViewModel>(
        HandingOver<AnimalChainUnlockedViewModel>(
            _wallet.Withhold(CombineResources(finalAnimal.ChainRewardIDs, finalAnimal.ChainRewardValues)),
            [&finalAnimal](auto& window) { window.SetEntity(finalAnimal); }),
        Constants::UI::kOpening);
}

// Unlike the queued form, this bypasses the news and withholds no rewards. The window is filled
// after it has been obtained, so its SetPaidBefore is never called here.
Task<> ZooWindows::ShowChainUnlocked(std::string animalId) {
    const AnimalConfig& animal = _animals.GetAnimalConfig(animalId);
    auto window = co_await _manager.ShowInstanceAsync<AnimalChainUnlockedViewModel>();
    window->SetEntity(animal);
}

void ZooWindows::ConfirmAddAnimal(const AnimalConfig& animal, std::function<void()> confirm,
                                  std::function<void()> cancel) {
    // Here too the animal is captured by reference and has to outlive the wait for the window,
    // whereas the two callbacks are copied.
    _ui.ShowWindow<AviaryAddAnimalViewModel>([&animal, confirm, cancel](auto& window) {
        window.SetData(animal.Rarity, animal.IconPath, animal.Name, confirm, cancel);
    });
}

void ZooWindows::OfferSlots(std::function<void()> onBought) {
    _ui.ShowWindow<ZooInventoryAddSlotsPopupViewModel>([onBought](auto& window) { window.Init(onBought); });
}

}  // namespace game
