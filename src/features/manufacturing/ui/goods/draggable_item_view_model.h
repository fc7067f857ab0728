#pragma once

#include <string>

#include "engine/binding/property.h"
#include "engine/input/pointer_event.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class AvailableItemViewModel;
struct GoodsConfig;

// The copy of a goods that follows the finger.
class DraggableItemViewModel : public ViewModelBehaviour {
public:
    const GoodsConfig* Config = nullptr;
    engine::Ref<AvailableItemViewModel> SourceItem;
    engine::Property<std::string> Icon{this};

    void Init(const GoodsConfig& goods, AvailableItemViewModel& source);
    void Drag(const engine::PointerEvent& pointer);

    BOUND(Icon)
    RECORD_FROM(ViewModelBehaviour, DraggableItemViewModel)
};

// Marks the object on which it may be dropped.
class SlotsDropPanelView : public engine::Component {
    RECORD_FROM(engine::Component, SlotsDropPanelView)
};

}  // namespace game
