/*
 * Handles taps on a tile, and keeps a growing list of tiles for windows to fill. Each tile reports
 * its id through OnSelect, and the list passes it to OnSlotSelected.
 */
#include "features/buildings/decorating/ui/window/decoration_choose_view_model.h"

#include <utility>

#include "engine/container/container.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "ui/hud/toasts/i_toasts.h"

DEFINE_COMPONENT(game::DecorationChooseViewModel)
DEFINE_COMPONENT(game::DecorationSlots)

namespace game {

using namespace engine;

void DecorationChooseViewModel::SetIsOpened(bool isOpened) {
    // The new value is stored before the notifications, so listeners read the current state.
    // Material depends on it as well.
    if (std::exchange(_isOpened, isOpened) == isOpened) return;
    OnPropertyChanged("IsOpened");
    OnPropertyChanged("Material");
}

void DecorationChooseViewModel::SelectDecoration() {
    if (!_isOpened) return _toasts->DecorationsHelpBubble();
    // A copy of the id, because the listener may use this tile for something else.
    if (!IsSelected) OnSelect(std::string(CurrentId));
}

void DecorationSlots::ShowSlots(size_t count) {
    // With 3 tiles and a count of 5, two are added, numbered 3 and 4. A later count of 2 hides
    // three tiles but deletes none.
    while (_items.size() < count) {
        auto& item = _itemTemplate->CopyAs<DecorationChooseViewModel>({.Parent = &*_parent, .Injector = _container});
        item.Owner().Name += Format(" {0}", _items.size());
        item.OnSelect.Add(*this, [this](const std::string& id) { OnSlotSelected(id); });
        _items.emplace_back(item);
    }
    for (size_t i = 0; i < _items.size(); ++i) _items[i]->Owner().SetActive(i < count);
}

}  // namespace game
