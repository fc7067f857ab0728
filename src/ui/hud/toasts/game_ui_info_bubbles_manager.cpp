/*
 * Turns requests into toasts with a text and, for some, icons or a value. A method chooses the
 * text key and calls Show, which finds or creates the panel for that kind and starts its fade; the
 * method then fills the panel that it gets back. Panels stay in _toasts and are used again, so a
 * value from an earlier toast of the same kind remains until it is overwritten. Construct must
 * come first: it supplies the services and also connects the toasts to refusals in the UI and to
 * windows that come and go.
 */
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"

#include <algorithm>

#include "board/sorting/sort_type.h"
#include "controllers/i_ui_controller.h"
#include "economy/energy/i_energy_service.h"
#include "economy/shops/i_shop_windows.h"
#include "engine/log/log.h"
#include "engine/motion/object_tweens.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "engine/strings/text_key.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/ui.h"
#include "map/areas/area.h"
#include "map/levels/map_level_service.h"
#include "save/config/entities/item_configs.h"
#include "save/config/i_config_manager.h"
#include "save/constants.h"
#include "save/wallet/lack.h"
#include "ui/hud/experience/player_view_model.h"
#include "ui/hud/experience/special_map_level_panel_view_model.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/description_panel_view_model.h"
#include "ui/layers/ui_background_service.h"
#include "ui/localization/localization_manager.h"
#include "ui/sounds/play_ui_sound.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::DescriptionPanelViewModel)
DEFINE_COMPONENT(game::GameUIInfoBubblesManager)

namespace game {

using namespace engine;

namespace {

// Applies to each end, so a toast with a sentence takes 0.3 + 1.8 + 0.3 = 2.4 seconds in all.
constexpr float kToastFadeTime = 0.3f;
// Most toasts contain a whole sentence.
constexpr float kSentenceSeconds = 1.8f;

// Over the board, toasts stand at the upper edge, over a window at the lower one.
constexpr Vector2 kTop{0.5f, 1}, kBottom{0.5f, 0};
// Measured from the anchored edge with y pointing up: 330 down from the top, 24 up from the
// bottom.
constexpr Vector2 kBelowCounters{0, -330}, kAboveEdge{0, 24};

// On each kind of map the player makes room in another way, so the texts differ.
const std::string& TextOfFullBoard(MapLevelType map) {
    // Any map that is neither Main nor Zoo gets the island's text.
    return map == MapLevelType::Main  ? "toast__notEnoughSpaceBubble_Main"_text
           : map == MapLevelType::Zoo ? "toast__notEnoughSpaceBubble_Zoo"_text
                                      : "toast__notEnoughSpaceBubble_LiveOpsIsland"_text;
}

}  // namespace

void GameUIInfoBubblesManager::Construct(Container& container, GameUIViewModel& gameUI, IConfigManager& configs,
                                         IUIController& uiController, IEnergyService& energy, IShopWindows& shops,
                                         UIBackgroundService& windows, MapLevelService& mapLevels) {
    _windows = &windows;
    _mapLevels = &mapLevels;
    _shops = &shops;
    _container = &container;
    _gameUI = &gameUI;
    _configs = &configs;
    _uiController = &uiController;
    _energy = &energy;
    // Needs _windows, so it comes after the assignments. Begun and Ended only report later
    // changes, so the first position has to be set here.
    KeepOffTitles();
    _windows->Begun.Add(*this, [this] { KeepOffTitles(); });
    _windows->Ended.Add(*this, [this] { KeepOffTitles(); });
    Ui::Current().Refused.Add(*this, [this](const Reason& reason) {
        PlayUiSound("UIButtonClick");
        Tell(reason);
    });
}

void GameUIInfoBubblesManager::Tell(const Reason& reason) {
    // For a lack, About is the id of what is missing. A refusal only explains, so no shop is
    // opened.
    if (reason.Text == kLackText) return ShowNotEnoughResourcesBubble(reason.About, false);
    DescriptionPanelViewModel& panel = Show("toast__reason", reason.Text);
    // About is tried as an id first; if that gives no icon, it is shown as text instead. Both
    // properties are written each time, because all reasons share one panel and would otherwise
    // show what the last one left.
    panel.Icon1 = IconPathOf(*_configs, reason.About);
    panel.Info = panel.Icon1->empty() ? reason.About : "";
}

void GameUIInfoBubblesManager::ShowNotEnoughResourcesBubble(std::string_view currencyId, bool openShop) {
    // With openShop, energy and the two currencies lead to the place where the player can get
    // more, and no toast appears. Any other id falls through to the toast.
    if (openShop && currencyId == _energy->EnergyId()) return _uiController->OpenEnergyWindow().Forget();
    if (openShop && currencyId == Constants::kSoftCurrencyId) return _shops->ShowCoinShop();
    if (openShop && currencyId == Constants::kHardCurrencyId) return _shops->ShowGemShop(true);
    const EntityWithId* config = _configs->Get(currencyId);
    // The casts also give null for an id without a config, which then gets the general text.
    const std::string& text = dynamic_cast<const ToolConfig*>(config)            ? "toast__notEnoughToolsBubble"_text
                              : dynamic_cast<const AuxiliaryToolConfig*>(config) ? "toast__notEnoughMagnetsBubble"_text
                                                                                 : kLackText;
    // The three texts share the panel of kLackText, so a lack of tools replaces a lack of coins
    // that is still shown.
    Show(kLackText, text).Icon1 = IconPathOf(*_configs, currencyId);
}

void GameUIInfoBubblesManager::ShowNotEnoughResourcesToUnlockAreaBubble(std::string_view resourceId) {
    const EntityWithId* config = _configs->Get(resourceId);
    // Only resources and game entities get an icon. For others it is cleared, so that the previous
    // one doesn't stay.
    bool hasIcon = dynamic_cast<const ResourceConfig*>(config) || dynamic_cast<const GameEntityConfig*>(config);
    Show("toast__notEnoughResourcesToUnlockAreaBubble"_text).Icon1 = hasIcon ? IconPathOf(*_configs, resourceId) : "";
}

void GameUIInfoBubblesManager::ShowNotEnoughItems(std::string_view itemIcon) {
    // Takes the icon itself, not an id to look it up with.
    Show("toast__notEnoughItemsBubble"_text).Icon1 = std::string(itemIcon);
}

void GameUIInfoBubblesManager::ShowLevelAreaLockedByLevelBubble(const Area& area) {
    Show("toast__levelAreaLockedByLevelBubble"_text).Info =
        std::to_string(MapLevelService::GetLevelToReveal(*area.Config));
    // Draws the eye to the level that counts for this area: the player's own on the main map, the
    // map's own elsewhere.
    if (area.Config->LevelId == Constants::kMainMap) {
        _gameUI->PlayerViewModel().AnimateExperience();
    } else {
        _gameUI->SpecialMapLevelPanel().PlayPulseAnimation();
    }
}

void GameUIInfoBubblesManager::ShowLevelAreaLockedByEntityBubble(std::string_view entityId) {
    const auto* config = _configs->Get<BaseGameConfig>(entityId);
    // Without a config the toast still appears, but with no name in it.
    Show("toast__levelAreaLockedByEntityBubble"_text).Info =
        config ? std::string(LocalizationManager::Instance().Converter().GetString(config->Name)) : "";
}

void GameUIInfoBubblesManager::ShowCurrencyPieceBubble(std::string_view entityId) {
    const auto* piece = _configs->Get<GameEntityConfig>(entityId);
    DescriptionPanelViewModel& panel = Show("toast__currencyPieceBubble"_text);
    // Shows the piece and what it merges into. An unknown id clears both icons, since the panel
    // may still hold those of another piece.
    panel.Icon1 = piece ? piece->IconPath : "";
    panel.Icon2 = piece ? IconPathOf(*_configs, piece->MergedID) : "";
}

void GameUIInfoBubblesManager::ShowIngredientMergeBubble(std::string_view entityId) {
    Show("toast__ingredientMergeBubble"_text).Icon1 = IconPathOf(*_configs, entityId);
}

void GameUIInfoBubblesManager::ShowHarborLockedBubble(std::string_view houseId) {
    Show("toast__harborLockedBubble"_text).Icon1 = IconPathOf(*_configs, houseId);
}

void GameUIInfoBubblesManager::ShowKeepPlayToGetAvatarIslandBubble(std::string_view islandName) {
    Show("toast__keepPlayToGetAvatarIslandBubble"_text).Info =
        LocalizationManager::Instance().Converter().GetString(islandName);
}

void GameUIInfoBubblesManager::ShowGiftElsewhereBubble(std::string_view levelId) {
    const auto& levels = _mapLevels->MapLevelConfigs();
    const auto level = std::ranges::find(levels, levelId, &MapLevelConfig::LevelId);
    // A map that isn't listed has no title to name, so no toast is shown.
    if (level == levels.end()) return;
    Show("toast__giftElsewhereBubble"_text).Info =
        LocalizationManager::Instance().Converter().GetString((*level)->Title);
}

void GameUIInfoBubblesManager::ShowDebugMessageBubble(std::string_view message) {
    Show("toast__debugMessageBubble"_text).Info = std::string(message);
}

void GameUIInfoBubblesManager::ShowSortTool(SortType sortType) {
    if (sortType != SortType::Small && sortType != SortType::Big)
        return LogError("Can't show sort help for type sortType");
    const bool isSmall = sortType == SortType::Small;
    const std::string &small = "toast__sortToolSmallUseBubble"_text, &big = "toast__sortToolBigUseBubble"_text;
    // Ends the toast for the other size first, so that the two don't stand together. If that size
    // hasn't been shown yet, the lookup adds an entry without a panel, which Show fills when it is
    // needed.
    _toasts[isSmall ? big : small].Fade.Complete();
    Show(isSmall ? small : big);
}

void GameUIInfoBubblesManager::ShowNotEnoughSpaceBubble() {
    // The texts share one kind, so a change of map reuses the panel with another text.
    Show("toast__notEnoughSpaceBubble", TextOfFullBoard(_mapLevels->GetLevelType()));
}

void GameUIInfoBubblesManager::ShowBringsMoreBubble(std::string_view resourceId) {
    // Workers have a toast of their own, which needs no icon.
    if (resourceId == Constants::kWorkersID) return ShowNoFreeWorkersBubble();
    Show("toast__bringsMoreBubble"_text).Icon1 = IconPathOf(*_configs, resourceId);
}

void GameUIInfoBubblesManager::ShowWaitBubble(TimeSpan left) {
    // Fractions are cut off, but at least one second is shown: 59.9 gives 00:59, and 0.4 or a time
    // that has passed gives 00:01.
    const int seconds = std::max(1, static_cast<int>(left.TotalSeconds()));
    // The minutes wrap at 60 because the hours are put in front from 3600 seconds on. For 3725
    // seconds, 62 % 60 = 2 and 3725 % 60 = 5 make 02:05, and with 3725 / 3600 = 1 it becomes
    // 01:02:05. The hours don't wrap, so a wait of 25 hours starts with 25.
    const std::string minutes = Format("{0:00}:{1:00}", seconds / 60 % 60, seconds % 60);
    Show("toast__waitBubble"_text).Info = seconds < 3600 ? minutes : Format("{0:00}:{1}", seconds / 3600, minutes);
}

void GameUIInfoBubblesManager::ShowUIBubble(Tween& slot, DescriptionPanelViewModel& panel, float seconds) {
    // The last step of an earlier fade would otherwise hide the panel in the middle of the new
    // toast.
    slot.Kill();
    CanvasGroup& group = panel.CanvasGroup();
    // Set before the panel becomes active, so that it doesn't flash up at full strength. It also
    // gives callers of Show time to fill the panel before it can be seen.
    group.Alpha = 0;
    panel.Owner().SetActive(true);
    // The final step refers to the panel, so the sequence is bound to it.
    slot = Sequence()
               .Append(FadeTo(group, 1, kToastFadeTime))
               .Wait(seconds)
               .Append(FadeTo(group, 0, kToastFadeTime))
               .Call([&panel] { panel.Owner().SetActive(false); })
               .BoundTo(panel);
}

void GameUIInfoBubblesManager::KeepOffTitles() {
    // Moves the parent of the toasts, so those already on the screen go along.
    Frame& frame = Frame::Of(Owner());
    frame.Anchor = Anchors::At(_windows->IsShown() ? kBottom : kTop);
    frame.Offset = _windows->IsShown() ? kAboveEdge : kBelowCounters;
}

DescriptionPanelViewModel& GameUIInfoBubblesManager::Show(const std::string& kind, const std::string& textKey) {
    // Creates an empty entry the first time. The reference stays valid when other kinds are added
    // later, as std::map doesn't move its elements.
    Toast& toast = _toasts[kind];
    // Made once for each kind and hidden at first; ShowUIBubble is what activates it. The object
    // is named after the kind before injection.
    if (!toast.Panel) {
        auto name = [&kind](Object& root) { root.Name = kind; };
        toast.Panel = &_toastTemplate->CopyAs<DescriptionPanelViewModel>(
            {.Parent = &Owner(), .Injector = _container, .Hidden = true, .BeforeInjection = name});
    }
    toast.Panel->TextKey = textKey;
    // Puts it below the toasts that are still shown, so that these don't move.
    if (!toast.Fade.IsActive()) toast.Panel->Owner().MoveToLast();
    // Restarts the fade even if this kind is still shown, with the longer time instead of the
    // default kStaySeconds.
    ShowUIBubble(toast.Fade, *toast.Panel, kSentenceSeconds);
    return *toast.Panel;
}

}  // namespace game
