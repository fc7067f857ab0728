#pragma once

#include <vector>

#include "engine/binding/bound.h"
#include "engine/binding/observable_list.h"
#include "engine/scene/template.h"

namespace engine {

// Keeps a copy of a template below its object for each item of a list; the bindings in a copy name the item's members.
//
//     <ItemList Row="ui/reward"/> <Bind Items="Rewards"/>
class ItemList : public Component {
public:
    TemplateRef Row;

    Ref<ObservableListBase> Items() const { return _items; }
    void SetItems(Ref<ObservableListBase> items);
    // The copy that shows an item, or null.
    Object* RowOf(const Tracked& item) const;

    void Construct(Container& container) { _container = &container; }

    BOUND(Items)
    RECORD_FROM(Component, ItemList, Row)

private:
    void OnDestroyed() override;
    void Apply(ListChange change, size_t index);
    void InsertRow(size_t index);

    Container* _container = nullptr;
    Ref<ObservableListBase> _items;
    ListenerId _listener = 0;
    std::vector<Ref<Object>> _rows;
};

}  // namespace engine
