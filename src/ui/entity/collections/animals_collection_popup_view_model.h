/*
 * Holds the icon and the amount text that the popup binds, together with the entity they come
 * from. Construct and Init both come before OpenCollection, which uses the controller and the
 * entity.
 */
#pragma once

#include <string>

#include "simulation/entities/entity_ptr.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class IEntityController;

// Says how many animals a basket holds, and opens it.
class AnimalsCollectionPopupViewModel : public AnimatedWindowBase {
public:
    engine::Property<std::string> Icon{this};
    engine::Property<std::string> ItemsAmountStr{this};  // "3", "2-5"

    void Construct(IEntityController& entityController) { _entityController = &entityController; }
    void Init(EntityPtr entity);
    void OpenCollection();

    BOUND(Icon, ItemsAmountStr, OpenCollection)
    RECORD_FROM(AnimatedWindowBase, AnimalsCollectionPopupViewModel)

private:
    IEntityController* _entityController = nullptr;
    EntityPtr _entity;
};

}  // namespace game
