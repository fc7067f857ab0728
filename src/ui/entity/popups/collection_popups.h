#pragma once

#include <string>

#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

class IUIController;
class ItemBookService;

// A tap on a chest opens it. A chest of a new kind first shows what it may hold.
class CollectionPopupUI : public EntityPopupUI {
public:
    CollectionPopupUI(IConfigManager& configs, IUIController& ui, const ItemBookService& book);

protected:
    // For kinds that draw their rewards before they are opened.
    virtual void ProcessRandomRewards(const EntityPtr&) {}

private:
    void OnShow(const EntityPtr& entity) override;
    bool OpensWithoutWindow(const GameEntity& entity) const;

    IUIController& _ui;
    const ItemBookService& _book;
    std::vector<std::string> _autoCollections;
};

class ChoiceCollectionPopupUI final : public CollectionPopupUI {
public:
    using CollectionPopupUI::CollectionPopupUI;

private:
    void ProcessRandomRewards(const EntityPtr& entity) override;
};

class SelectionCollectionPopupUI final : public CollectionPopupUI {
public:
    using CollectionPopupUI::CollectionPopupUI;

private:
    void ProcessRandomRewards(const EntityPtr& entity) override;
};

class CollectionSourcePopupUI final : public EntityPopupUI {
    void OnShow(const EntityPtr& entity) override;
};

}  // namespace game
