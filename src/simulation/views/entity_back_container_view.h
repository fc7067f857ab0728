#pragma once

#include <string_view>
#include <vector>

#include "engine/scene/template.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class EntityBackView;
class IEntityMap;

// The marks on the cells below an entity, row by row. The keys are "Idle", "ReadyPlaceMain", "ReadyPlaceSecondary" and
// "WrongPlaced".
class EntityBackContainerView final : public engine::Component {
public:
    engine::TemplateRef BackViewTemplate;
    RECORD_FROM(engine::Component, EntityBackContainerView, BackViewTemplate)

    void Init(IEntityMap& entityMap, EntityPtr entity);
    bool IsInitialized() const { return !_items.empty(); }
    bool IsObstructed() const;

    void SetActiveState(bool isActive);
    void SetFront(bool isFront);
    void PlayAnimation(std::string_view key);
    // There must be a flag for each cell.
    void PlayAnimationByState(std::string_view trueKey, std::string_view falseKey, const std::vector<bool>& flags);

private:
    std::vector<engine::Ref<EntityBackView>> _items;
    EntityPtr _entity;
};

}  // namespace game
