#pragma once

#include <memory>
#include <string>
#include <vector>

#include "simulation/entities/entity_ptr.h"
#include "ui/entity/popups/entity_popup_ui.h"
#include "ui/entity/popups/states/base_entity_popup_state.h"

namespace engine {
class Container;
}

namespace game {

class GameEntity;
class IConfigManager;

class StubPopupUI final : public EntityPopupUI {
public:
    StubPopupUI(engine::Container& container, IConfigManager& configs);
    ~StubPopupUI();

private:
    void OnShow(const EntityPtr& stub) override;
    void Enter(BaseEntityPopupState& state, const GameEntity& stub);

    std::vector<std::string> _housePartIds;
    std::unique_ptr<BaseEntityPopupState> _toolbox;
    std::unique_ptr<BaseEntityPopupState> _assignWorkers;
};

}  // namespace game
