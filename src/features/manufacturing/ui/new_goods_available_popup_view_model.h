/*
 * Declares a popup that owns a set of item copies and the tween that brings them in. Construct
 * must run before Init, which may look up icons through the config manager. Init can be called
 * again, since it begins with Clear.
 */
#pragma once

#include <vector>

#include "engine/motion/tween.h"
#include "engine/scene/template.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class IConfigManager;
class NewGoodsItemViewModel;
struct EntityWithId;

// Presents what has just become available, one after another.
class NewGoodsAvailablePopupViewModel : public AnimatedWindowBase {
public:
    void Construct(IConfigManager& configs) { _configs = &configs; }
    // The records are goods and orders.
    void Init(const std::vector<const EntityWithId*>& records);
    void Clear();

    RECORD_FROM(AnimatedWindowBase, NewGoodsAvailablePopupViewModel, _itemTemplate, _itemsRoot, _initialDelay,
                _delayBetweenItemsShow)

private:
    void Enter(NewGoodsItemViewModel& item);

    engine::TemplateRef _itemTemplate;
    engine::Ref<engine::Object> _itemsRoot;
    float _initialDelay = 0;
    // Also follows the last item, so it adds to the length of the whole sequence.
    float _delayBetweenItemsShow = 0;
    IConfigManager* _configs = nullptr;
    // In the order of the records given to Init.
    std::vector<engine::Ref<NewGoodsItemViewModel>> _items;
    engine::Tween _itemsTween;
};

}  // namespace game
