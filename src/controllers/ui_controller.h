/*
 * Declares one controller that combines three ways in: methods that answer routes, the limiter
 * interface for areas, and direct calls such as ShowWindow and ShowDialogue. They share the
 * references to the game's services and the list of allowed areas. The subscriptions made in the
 * constructor last until Dispose, and the services must outlive the controller.
 */
#pragma once

#include <optional>

#include "controllers/i_area_click_limiter.h"
#include "engine/container/injected.h"
#include "framework/disposables/disposable_collection.h"
#include "framework/routes/base_controller.h"
#include "ui/sequence/ui_service.h"

namespace game {

class Area;
class GameUIViewModel;
class IBlockedEntitiesMarkerService;
class IDialoguePopup;
class IEnergyService;
class IEnergyShopService;
class IEntityMap;
class IEventRouter;
class ITwistedAreaServiceAdapter;
class LoadingScreenService;
class MapLevelDataProvider;
class PlayerExperienceService;
class UIWindowsService;
class DialoguesService;
enum class TutorialDialoguePosition;

// The values are powers of two, with Default as zero. None has a value of its own, so a request to
// hide nothing can be told from no request.
enum class TutorialDialogueHiddenPanels { Default = 0, Left = 1, Right = 2, None = 4, All = 8 };

// Answers taps on the board (ui_controller_taps.cpp) and opens the windows for the game's events
// (ui_controller_windows.cpp). A task ends once its window is queued, not when that closes.
class UIController final : public BaseController, public IAreaClickLimiter {
public:
    // Most services come as plain references and must exist already. The two Lazy ones are wrapped
    // so that they needn't be used during construction.
    UIController(AppRouter& router, IEventRouter& events, IEntityMap& map, GameUIViewModel& hud,
                 MapLevelDataProvider& mapLevel, engine::Lazy<PlayerExperienceService> experience,
                 engine::Lazy<IEnergyService> energy, IEnergyShopService& energyShop,
                 ITwistedAreaServiceAdapter& twistedAreas, IBlockedEntitiesMarkerService& marker, UIService& ui,
                 IGameActionCreator& actions, IGameSequenceService& sequence, UIWindowsService& windows,
                 DialoguesService& dialogues, IDialoguePopup& dialoguePopup, LoadingScreenService& loadingScreen);
    // Extends the base version, which it calls after dropping the event subscriptions.
    void Dispose() override;

    // ---- taps
    engine::Task<> ShowEntityPopup(int x, int y);
    engine::Task<> HandleCellClick(int x, int y);
    // The new list takes the place of the old one. Passing an empty vector is not the same as
    // calling UnlockAllAreas: the first leaves a list that names no area, the second removes the
    // list.
    void SetAllowedAreas(std::vector<int> areaIndices) override { _allowedAreas = std::move(areaIndices); }
    void UnlockAllAreas() override { _allowedAreas.reset(); }
    bool CanClickArea(int areaIndex) const override;

    // ---- windows
    template <class T>
    GameActionPtr ShowWindow(std::function<void(T&)> onOpen = {}, int priority = kInputPriority) {
        // The window type is fixed at compile time and the callback gets the window as that type.
        // The overload below takes the type as a value, for callers that know it only at run time.
        return _ui.ShowWindow<T>(std::move(onOpen), priority);
    }
    // Takes over the complete action, so the caller's pointer is empty afterwards.
    GameActionPtr ShowWindow(WindowType windowType, std::unique_ptr<ICompleteAction> completeAction, int priority);

    // Has no route: the constructor starts it when the player's level changes.
    engine::Task<> OpenLevelUpgradeWindow();
    engine::Task<> OpenCollectionWindow(int x, int y);
    engine::Task<> OpenEnergyWindow();
    engine::Task<> OpenEnergyLotteryWindow();
    engine::Task<> OpenRewardObjectWindow();
    engine::Task<> OpenFloatingInfoWindow();
    engine::Task<> OpenDefaultMergeWindow();
    engine::Task<> OpenBigMergeWindow();
    engine::Task<> ShowLoadingScreen();
    engine::Task<> HideLoadingScreen();

    // The HUD's panels leave for a dialogue, and come back after the last one.
    GameActionPtr ShowDialogue(const std::string& dialogueId, int priority = kAdditionalPriority);
    // The id is passed by value, so a task that suspends can keep its own copy.
    engine::Task<> ShowSmallDialogue(std::string id, TutorialDialoguePosition position, int replicaIndex,
                                     TutorialDialogueHiddenPanels hiddenPanels);

private:
    void ExplainFog(const Area& area);
    void OfferUnlock(const Area& area);
    void MarkBlockingEntity(engine::Vector2Int cell);
    // Called for the end of both full and small dialogues.
    void OnDialogueFinished();

    IEntityMap& _map;
    GameUIViewModel& _hud;
    MapLevelDataProvider& _mapLevel;
    engine::Lazy<PlayerExperienceService> _experience;
    engine::Lazy<IEnergyService> _energy;
    IEnergyShopService& _energyShop;
    ITwistedAreaServiceAdapter& _twistedAreas;
    IBlockedEntitiesMarkerService& _marker;
    UIService& _ui;
    IGameActionCreator& _actions;
    IGameSequenceService& _sequence;
    UIWindowsService& _windows;
    DialoguesService& _dialogues;
    IDialoguePopup& _dialoguePopup;
    LoadingScreenService& _loadingScreen;

    std::optional<std::vector<int>> _allowedAreas;  // none: all
    // Holds the event subscriptions, whose handlers use the members above.
    DisposableCollection _disposables;
};

}  // namespace game
