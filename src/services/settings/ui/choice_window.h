#pragma once

#include <string>
#include <vector>

#include "engine/binding/property.h"
#include "engine/events/event.h"
#include "engine/scene/ref.h"
#include "engine/scene/template.h"
#include "ui/view_models/view_model_behaviour.h"
#include "ui/windows/animated_window_base.h"

namespace engine {
class Container;
class Object;
}  // namespace engine

namespace game {

// One entry of a list to choose from.
class ChoiceItemViewModel : public ViewModelBehaviour {
public:
    std::string Id;
    engine::Property<bool> IsSelected{this};
    engine::Event<> Clicked;

    void Click() { Clicked(); }

    BOUND(IsSelected, Click)
    RECORD_FROM(ViewModelBehaviour, ChoiceItemViewModel)
};

// A window with a list of which one entry is chosen. It stays open after a choice.
class ChoiceWindow : public AnimatedWindowBase {
public:
    void Construct(engine::Container& container) { _container = &container; }

    RECORD_FROM(AnimatedWindowBase, ChoiceWindow, _itemTemplate, _itemsParent)

protected:
    void ClearItems();
    // The item's object gets the id as its name.
    template <class Item>
    Item& AddItem(const std::string& id, bool isSelected) {
        return dynamic_cast<Item&>(AddItem(id, isSelected));
    }
    // Not called for the entry that is chosen already. If it returns false, the choice doesn't change.
    virtual bool TryChoose(const std::string& id) = 0;

private:
    ChoiceItemViewModel& AddItem(const std::string& id, bool isSelected);
    void ItemClickedHandler(ChoiceItemViewModel& item);

    engine::TemplateRef _itemTemplate;
    engine::Ref<engine::Object> _itemsParent;

    engine::Container* _container = nullptr;
    std::vector<engine::Ref<ChoiceItemViewModel>> _items;
};

}  // namespace game
