/*
 * Wires the controller up: the constructor stores the services, registers a method for each route
 * and subscribes to the events that open or follow windows. From then on control comes in by two
 * ways, through routes that the base controller answers and through events. Dispose ends both, the
 * events first.
 */
#include "controllers/ui_controller.h"

#include "controllers/ui_routes.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/catalogue/ui_events.h"
#include "framework/events/i_event_router.h"

namespace game {

using namespace engine;

UIController::UIController(AppRouter& router, IEventRouter& events, IEntityMap& map, GameUIViewModel& hud,
                           MapLevelDataProvider& mapLevel, Lazy<PlayerExperienceService> experience,
                           Lazy<IEnergyService> energy, IEnergyShopService& energyShop,
                           ITwistedAreaServiceAdapter& twistedAreas, IBlockedEntitiesMarkerService& marker,
                           UIService& ui, IGameActionCreator& actions, IGameSequenceService& sequence,
                           UIWindowsService& windows, DialoguesService& dialogues, IDialoguePopup& dialoguePopup,
                           LoadingScreenService& loadingScreen)
    : BaseController(router, typeid(UIController)),
      _map(map),
      _hud(hud),
      _mapLevel(mapLevel),
      _experience(experience),
      _energy(energy),
      _energyShop(energyShop),
      _twistedAreas(twistedAreas),
      _marker(marker),
      _ui(ui),
      _actions(actions),
      _sequence(sequence),
      _windows(windows),
      _dialogues(dialogues),
      _dialoguePopup(dialoguePopup),
      _loadingScreen(loadingScreen) {
    // Each route is tied to the method that answers it. The method's parameters must match the
    // route's types, and a route that isn't added here isn't answered by this controller.
    AddAction(ui_routes::kShowEntityPopup, &UIController::ShowEntityPopup);
    AddAction(ui_routes::kHandleCellClick, &UIController::HandleCellClick);
    AddAction(ui_routes::kOpenCollectionWindow, &UIController::OpenCollectionWindow);
    AddAction(ui_routes::kOpenEnergyWindow, &UIController::OpenEnergyWindow);
    AddAction(ui_routes::kOpenEnergyLotteryWindow, &UIController::OpenEnergyLotteryWindow);
    AddAction(ui_routes::kOpenRewardObjectWindow, &UIController::OpenRewardObjectWindow);
    AddAction(ui_routes::kOpenFloatingInfoWindow, &UIController::OpenFloatingInfoWindow);
    AddAction(ui_routes::kOpenDefaultMergeWindow, &UIController::OpenDefaultMergeWindow);
    AddAction(ui_routes::kOpenBigMergeWindow, &UIController::OpenBigMergeWindow);
    AddAction(ui_routes::kShowLoadingScreen, &UIController::ShowLoadingScreen);
    AddAction(ui_routes::kHideLoadingScreen, &UIController::HideLoadingScreen);

    // Shared by both dialogue events, whose id it doesn't need. Like the handler below, it
    // captures this, so it must not be called once the controller is gone.
    auto onDialogueFinished = [this](const std::string&) { OnDialogueFinished(); };
    // An event handler has nobody to await the task, so Forget lets it run on its own. The new
    // level passed by the event is ignored.
    events.Get<PlayerLevelChangedEvent>()
        .Subscribe([this](int) { OpenLevelUpgradeWindow().Forget(); })
        .AddTo(_disposables);
    // Both kinds of dialogue have to report their end, because either may be the last one before
    // the panels come back.
    events.Get<DialogueFinishedEvent>().Subscribe(onDialogueFinished).AddTo(_disposables);
    events.Get<SmallDialogueFinishedEvent>().Subscribe(onDialogueFinished).AddTo(_disposables);
}

// The subscriptions go first, so that no event reaches a controller whose routes are already being
// taken down. The base version must still be called, since this override replaces it.
void UIController::Dispose() {
    _disposables.Dispose();
    BaseController::Dispose();
}

}  // namespace game
