#pragma once

#include <string>
#include <vector>

#include "engine/binding/property.h"
#include "engine/events/event.h"
#include "engine/graphics/material_ref.h"
#include "engine/math/color.h"
#include "engine/scene/ref.h"
#include "engine/scene/template.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Container;
class Object;
}  // namespace engine

namespace game {

class IToasts;

// One tile of the decorating window: a group in the grid, or a look in its group.
class DecorationChooseViewModel final : public ViewModelBehaviour {
public:
    std::string CurrentId;
    engine::Event<const std::string&> OnSelect;

    engine::Property<std::string> IconPath{this};
    engine::Property<bool> IsPlug{this};  // whether it is the empty tile after a group's looks
    engine::Property<bool> IsSelected{this};
    engine::Property<bool> IsNew{this};
    engine::Property<bool> IsBrandNew{this};
    engine::Property<engine::Color> BackgroundColor{this};
    engine::Property<engine::Color> InnerBackgroundColor{this};

    bool IsOpened() const { return _isOpened; }
    void SetIsOpened(bool isOpened);
    engine::MaterialRef Material() const { return _isOpened ? engine::MaterialRef() : _lockedMaterial; }

    void Construct(IToasts& toasts) { _toasts = &toasts; }
    void SelectDecoration();

    BOUND(IconPath, IsPlug, IsOpened, Material, IsSelected, IsNew, IsBrandNew, BackgroundColor, InnerBackgroundColor,
          SelectDecoration)
    RECORD_FROM(ViewModelBehaviour, DecorationChooseViewModel, _lockedMaterial)

private:
    engine::MaterialRef _lockedMaterial;

    IToasts* _toasts = nullptr;
    bool _isOpened = false;
};

// A list of tiles. More tiles are created when they are needed, and hidden ones are used again.
class DecorationSlots : public ViewModelBehaviour {
public:
    void Construct(engine::Container& container) { _container = &container; }

    // Includes the hidden tiles.
    const std::vector<engine::Ref<DecorationChooseViewModel>>& Items() const { return _items; }

    RECORD_FROM(ViewModelBehaviour, DecorationSlots, _itemTemplate, _parent)

protected:
    // Shows this many tiles, and hides the rest.
    void ShowSlots(size_t count);
    virtual void OnSlotSelected(const std::string& id) = 0;

private:
    engine::TemplateRef _itemTemplate;
    engine::Ref<engine::Object> _parent;

    engine::Container* _container = nullptr;
    std::vector<engine::Ref<DecorationChooseViewModel>> _items;
};

}  // namespace game
