// All items of a list have the same names, because they are copies of one template. These actions give one item, or an
// element in it, a name of its own, so that the next steps can find it.
#include "economy/shops/ui/resources_shop_popup_view_model.h"
#include "economy/shops/ui/shop_cards.h"
#include "engine/strings/strings.h"
#include "features/animals/ui/exchange/aviary_exchange_animal_popup_view_model.h"
#include "features/buildings/decorating/ui/window/decoration_group_view_model.h"
#include "features/buildings/decorating/ui/window/decoration_tab_view_model.h"
#include "features/buildings/decorating/ui/window/decoration_window_view_model.h"
#include "features/harbor/ui/window/harbor_cargo_view_model.h"
#include "features/harbor/ui/window/harbor_order_panel_view_model.h"
#include "features/harbor/ui/window/harbor_ship_view_model.h"
#include "features/harbor/ui/window/harbor_view_model.h"
#include "features/manufacturing/ui/goods/available_item_view_model.h"
#include "features/manufacturing/ui/line/queue_item_view_model.h"
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"
#include "features/progression/quests/quest_service.h"
#include "features/progression/quests/ui/story/quest_panel_view_model.h"
#include "features/progression/quests/ui/story/quest_preview_view_model.h"
#include "map/travel/ui/change_map_level_popup_view_model.h"
#include "map/travel/ui/level_item_view_model.h"
#include "tutorial/actions/define_action.h"
#include "ui/windows/i_ui_manager.h"

namespace game::tutorial {

using namespace engine;

struct RenameAction : ExtendedTutorialAction {
    // If there is no such element, the step never ends.
    void RenameElement(const Object& item, const std::string& name, const std::string& newName) {
        // The old name is tried first. If "Button" was renamed to "QuestButton" in an earlier
        // lesson, the path "Button" finds nothing, the search for "QuestButton" finds the element,
        // and setting the same name again changes nothing.
        Object* element = item.FindByPath(name);
        if (!element) element = item.FindBelow(newName);  // renamed already when the lesson came before
        if (!element) return LogError("Can't find element with name " + name, Place);
        element->Name = newName;
        Finish();
    }
    template <class T>
    T& Window() const {
        // For windows that are looked up by type alone. The shop actions need an id as well, so
        // they call the manager directly.
        return Get<IUiManager>().InstanceOf<T>();
    }
};

// ---- actions that rename an element of an item

struct RenameElementAction : RenameAction {
    // defaultName is the path of the element below the item, and newName is what it is called
    // afterwards. Both are shared fields, so the derived actions list only their own fields in
    // ACTION.
    std::string defaultName, newName;
    SHARED_FIELDS(defaultName, newName)
};

struct RenameQuestElementAction : RenameElementAction {
    std::string questID;

    void OnStart() override {
        QuestPtr quest = Get<QuestService>().GetProgressiveQuest(questID);
        if (!quest) return LogError("Can't find quest " + questID, Place);
        // A quest can be known to the service and still have no view in the panel, so the two
        // lookups fail with different messages.
        auto* preview = Get<QuestPanelViewModel>().GetQuestView(*quest);
        if (!preview) return LogError("Can't find quest view, but quest was found", Place);
        RenameElement(preview->Owner(), defaultName, newName);
    }
    ACTION(RenameQuestElementAction, "UI/Rename quest preview element", questID)
};

struct RenameShopItemElementAction : RenameElementAction {
    std::string shopID, itemId, selfNewName;

    void OnStart() override {
        auto* card = Get<IUiManager>().InstanceOf<ResourcesShopPopupViewModel>(shopID).GetItem(itemId);
        if (!card) return LogError("Can't find item view with index " + itemId, Place);
        // The card gets its name before the element is searched, so it keeps that name even if
        // RenameElement finds nothing. An empty selfNewName leaves the card as it is.
        if (!selfNewName.empty()) card->Owner().Name = selfNewName;
        RenameElement(card->Owner(), defaultName, newName);
    }
    ACTION(RenameShopItemElementAction, "UI/Rename shop item element", shopID, itemId, selfNewName)
};

struct RenameShopTabElementAction : RenameElementAction {
    std::string shopID;
    int index = 0;

    void OnStart() override {
        const auto& tabs = Get<IUiManager>().InstanceOf<ResourcesShopPopupViewModel>(shopID).TabItems();
        // The range is tested before the slot is read, and the slot may be null. With 3 tabs the
        // indexes 0 to 2 pass. std::ssize is signed, so the comparison with an int stays correct.
        if (index < 0 || index >= std::ssize(tabs) || !tabs[index])
            return LogError(Format("Can't find tab view with index {0}", index), Place);
        RenameElement(tabs[index]->Owner(), defaultName, newName);
    }
    ACTION(RenameShopTabElementAction, "UI/Rename shop tab element", shopID, index)
};

// ---- actions that rename the item, an element in it, or both

struct RenameItemAction : RenameAction {
    // An empty selfNewName leaves the item's name alone, and an empty elementNewName means that no
    // element is searched. With both empty the step just finishes.
    std::string selfNewName, elementName, elementNewName;
    SHARED_FIELDS(selfNewName, elementName, elementNewName)

    void RenameItem(ViewModelBehaviour* item, std::string_view searched) {
        // The text in searched is used only for this message. A missing item goes through
        // FinishWithError, while a missing element is only logged by RenameElement.
        if (!item) return FinishWithError(Format("Can't find item view with index {0}", searched));
        if (!selfNewName.empty()) item->Owner().Name = selfNewName;
        // Finish is called here only when there is no element to rename. Otherwise RenameElement
        // calls it, so it must not be called again after this line.
        elementNewName.empty() ? Finish() : RenameElement(item->Owner(), elementName, elementNewName);
    }
};

struct RenameTravelElementAction : RenameItemAction {
    std::string mapId;

    void OnStart() override {
        const auto& items = Window<ChangeMapLevelPopupViewModel>().Items;
        // The list may hold null items, so they are tested before LevelId is read. If several
        // items have the same id, the first one is taken.
        auto found = std::ranges::find_if(items, [this](const auto& item) { return item && item->LevelId == mapId; });
        // A search without a result becomes null, which RenameItem reports together with the map
        // id.
        RenameItem(found == items.end() ? nullptr : found->Get(), mapId);
    }
    ACTION(RenameTravelElementAction, "UI/Rename map travel element", mapId)
};

struct RenameExchangeElementAction : RenameItemAction {
    std::string animalId, tabId = AviaryExchangeAnimalPopupViewModel::kAllTabId;

    void OnStart() override {
        RenameItem(Window<AviaryExchangeAnimalPopupViewModel>().GetAnimalToExchange(animalId, tabId), animalId);
    }
    ACTION(RenameExchangeElementAction, "UI/Rename exchange element", animalId, tabId)
};

struct RenameReceiveElementAction : RenameItemAction {
    std::vector<std::string> animalId;  // the first of them that is in the list is renamed

    void OnStart() override {
        ViewModelBehaviour* offered = nullptr;
        for (const std::string& id : animalId) {
            // The order of the ids is their priority. With "cow", "pig" and "hen", where only the
            // last two are offered, "cow" gives null, "pig" is kept, and "hen" is no longer looked
            // up. An empty list leaves offered null and ends in the error of RenameItem.
            if (!offered) offered = Window<AviaryExchangeAnimalPopupViewModel>().GetAnimalToReceive(id);
        }
        RenameItem(offered, Join(animalId, ", "));
    }
    ACTION(RenameReceiveElementAction, "UI/Rename receive element", animalId)
};

// Looks in the tab that is shown.
struct RenameDecorationItemElementAction : RenameAction {
    // The flags must match exactly: false means that the item must not have the state, not that
    // the state doesn't matter. With only isOpen set, the item must be opened, not new and not
    // selected.
    bool isOpen = false, isNew = false, isActive = false;
    std::string selfNewName, defaultName, newName;  // the last two aren't used

    void OnStart() override {
        DecorationTabViewModel* tab = Window<DecorationWindowViewModel>().CurrentTab();
        // Without a current tab the loop runs over an empty vector and ends in the error below.
        // The vector lives until the loop is over, even when it is a temporary.
        for (const auto& item : tab ? tab->Group->Items() : std::vector<Ref<DecorationChooseViewModel>>()) {
            if (!item || item->IsPlug || item->IsOpened() != isOpen || *item->IsNew != isNew ||
                *item->IsSelected != isActive)
                continue;
            // The first match ends the search, so later items with the same states keep their
            // names.
            if (!selfNewName.empty()) item->Owner().Name = selfNewName;
            return Finish();
        }
        LogError(Format("Can't find item view with params IsOpen={0} IsNew={1}", isOpen, isNew), Place);
    }
    ACTION(RenameDecorationItemElementAction, "UI/Rename decoration item element", isOpen, isNew, isActive, selfNewName,
           defaultName, newName)
};

// ---- actions that find the item by its position

struct RenameAtAction : RenameAction {
    // The derived actions pass the result of ItemAt to RenameAt. The first reports a missing item
    // and the second ignores null, so the callers need no check of their own.
    std::string selfNewName, elementPath, elementName, elementNewName;
    SHARED_FIELDS(selfNewName, elementPath, elementName, elementNewName)

    // Null if the list has no such item, which is logged.
    template <class T>
    T* ItemAt(const std::vector<Ref<T>>& items, int index, std::string_view what) {
        // Valid indexes run from 0 to size - 1: with 4 items, 3 passes and 4 is an error. This
        // must come before the null test, which reads the slot.
        if (index < 0 || index >= std::ssize(items)) {
            FinishWithError(Format("Can't find {0} with index {1}. Max: {2}", what, index, items.size()));
        } else if (!items[index]) {
            FinishWithError(Format("{0} with index {1} is null", Capitalized(what), index));
        } else {
            return items[index].Get();
        }
        return nullptr;
    }
    void RenameAt(ViewModelBehaviour* item) {
        // For null, ItemAt has already called FinishWithError, so nothing is left to do here.
        if (!item) return;
        if (!selfNewName.empty()) item->Owner().Name = selfNewName;
        if (elementNewName.empty()) return Finish();
        Object* element = FindElement(item->Owner(), elementPath, elementName);
        if (!element)
            return LogError(Format("Can't find element with path/name {0} {1}", elementPath, elementName), Place);
        element->Name = elementNewName;
        Finish();
    }
    static std::string Capitalized(std::string_view text) {
        std::string result(text);
        // The text must not be empty, because its first character is replaced. The callers pass
        // fixed words, so "cargo (ship 2)" becomes "Cargo (ship 2)".
        result[0] = static_cast<char>(std::toupper(result[0]));
        return result;
    }
};

struct RenameHarborShipElementAction : RenameAtAction {
    int shipIndex = 0;

    // Also used by the cargo action, which has to find its ship first.
    HarborShipViewModel* Ship() {
        return ItemAt(Window<HarborViewModel>().OrderPanel->SpawnedShips, shipIndex, "ship");
    }
    void OnStart() override { RenameAt(Ship()); }
    ACTION(RenameHarborShipElementAction, "UI/Rename harbor ship", shipIndex)
};

// Takes shipIndex and Ship from the base but replaces its OnStart, so the inherited names apply to
// the cargo and the ship keeps its own.
struct RenameHarborCargoElementAction : RenameHarborShipElementAction {
    int cargoIndex = 0;

    void OnStart() override {
        // If the ship is missing, Ship has already reported it. The formatted text below is a
        // temporary that lives until the full call ends, long enough for the string_view in
        // ItemAt.
        if (HarborShipViewModel* ship = Ship())
            RenameAt(ItemAt(ship->CargoList, cargoIndex, Format("cargo (ship {0})", shipIndex)));
    }
    ACTION(RenameHarborCargoElementAction, "UI/Rename harbor cargo", shipIndex, cargoIndex)
};

struct RenameManufacturingAvailableItemAction : RenameAtAction {
    int itemIndex = 0;

    void OnStart() override {
        // The item is found by its place in the list and not by its id, so the index must fit the
        // order at the moment the step starts.
        RenameAt(ItemAt(Window<ManufacturingPopupViewModel>().AvailableItems(), itemIndex, "item"));
    }
    ACTION(RenameManufacturingAvailableItemAction, "UI/Rename manufacturing available item", itemIndex)
};

struct RenameManufacturingQueueItemAction : RenameAtAction {
    int itemIndex = 0;

    void OnStart() override { RenameAt(ItemAt(Window<ManufacturingPopupViewModel>().QueueItems(), itemIndex, "item")); }
    ACTION(RenameManufacturingQueueItemAction, "UI/Rename manufacturing queue item", itemIndex)
};

}  // namespace game::tutorial
