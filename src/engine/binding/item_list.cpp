#include "engine/binding/item_list.h"

#include "engine/binding/data_context.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(engine::ItemList)

namespace engine {

void ItemList::SetItems(Ref<ObservableListBase> items) {
    if (items && items == _items) return;
    if (_items) _items->Changed.Remove(_listener);
    Apply(ListChange::Cleared, 0);
    _items = std::move(items);
    if (!_items) return;
    _listener = _items->Changed.Add(*this, [this](ListChange change, size_t index) { Apply(change, index); });
    for (size_t i = 0; i < _items->Count(); ++i) InsertRow(i);
}

Object* ItemList::RowOf(const Tracked& item) const {
    for (const Ref<Object>& row : _rows) {
        if (row && *row->Get<DataContext>()->Model == &item) return row.Get();
    }
    return nullptr;
}

void ItemList::OnDestroyed() {
    if (_items) _items->Changed.Remove(_listener);
}

void ItemList::Apply(ListChange change, size_t index) {
    if (change == ListChange::Inserted) return InsertRow(index);
    std::vector<Ref<Object>> leaving;
    if (change == ListChange::Cleared) {
        leaving.swap(_rows);
    } else {
        leaving.push_back(_rows.at(index));
        _rows.erase(_rows.begin() + index);
    }
    for (const Ref<Object>& row : leaving) {
        if (row) row->Destroy();
    }
}

void ItemList::InsertRow(size_t index) {
    // The row's entry is added even if the copy fails, so that rows and items keep the same indices.
    _rows.emplace(_rows.begin() + index);
    auto giveItem = [&](Object& root) {
        auto* context = root.Get<DataContext>();
        (context ? *context : root.Add<DataContext>()).Model = _items->ItemAt(index);
    };
    Object& row = Row->Copy({.Parent = &Owner(), .Injector = _container, .BeforeInjection = giveItem});
    _rows[index] = row;
    if (index + 1 < _rows.size() && _rows[index + 1]) row.MoveToIndex(_rows[index + 1]->Index());
}

}  // namespace engine
