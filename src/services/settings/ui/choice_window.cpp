/*
 * Builds a list of entries and keeps the mark on the chosen one. AddItem copies the template under
 * the parent object and routes the copy's clicks to ItemClickedHandler, which asks the derived
 * class's TryChoose before it moves the mark.
 */
#include "services/settings/ui/choice_window.h"

#include "engine/container/container.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"

DEFINE_COMPONENT(game::ChoiceItemViewModel)
DEFINE_COMPONENT(game::ChoiceWindow)

namespace game {

using namespace engine;

void ChoiceWindow::ClearItems() {
    // The objects and the references to them go together, so a window that is filled again doesn't
    // keep entries of its last showing.
    _itemsParent->DestroyChildren();
    _items.clear();
}

ChoiceItemViewModel& ChoiceWindow::AddItem(const std::string& id, bool isSelected) {
    auto& item = _itemTemplate->CopyAs<ChoiceItemViewModel>({.Parent = &*_itemsParent, .Injector = _container});
    item.Owner().Name = item.Id = id;
    item.IsSelected = isSelected;
    item.Clicked.Add(*this, [this, &item] { ItemClickedHandler(item); });
    _items.emplace_back(item);
    return item;
}

void ChoiceWindow::ItemClickedHandler(ChoiceItemViewModel& item) {
    if (item.IsSelected || !TryChoose(item.Id)) return;
    // Setting the flag on all entries also clears the old mark: with a chosen among a, b and c, a
    // click on c gives false, false, true.
    for (const auto& other : _items) other->IsSelected = other.Get() == &item;
}

}  // namespace game
