#pragma once

#include <map>
#include <memory>

#include "ui/entity/common/common_entity_ui_controller.h"

namespace engine {
class Container;
}

namespace game {

enum class CommonEntityUIType { None, MergeCounter, MergeChain };

// The overlays that the board shows over a held or dragged entity. No call throws.
class CommonEntityUIService {
public:
    explicit CommonEntityUIService(engine::Container& container);

    engine::Task<> Show(CommonEntityUIType type, GameEntityView* view) { return _controllers.at(type)->Show(view); }
    bool Has(CommonEntityUIType type, const GameEntityView* view) const { return _controllers.at(type)->Has(view); }
    engine::Task<> Hide(CommonEntityUIType type, GameEntityView* view) { return _controllers.at(type)->Hide(view); }

private:
    std::map<CommonEntityUIType, std::unique_ptr<CommonEntityUIController>> _controllers;
};

}  // namespace game
