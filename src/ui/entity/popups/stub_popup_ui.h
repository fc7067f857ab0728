#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/container/injected.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/entity/popups/entity_popup_ui.h"
#include "ui/entity/popups/states/base_entity_popup_state.h"

namespace engine {
class Container;
}

namespace game {

class GameEntity;
class IConfigManager;
class IToasts;

class StubPopupUI final : public EntityPopupUI {
public:
    StubPopupUI(engine::Container& container, IConfigManager& configs, engine::Lazy<IToasts> toasts);
    ~StubPopupUI();

private:
    void OnShow(const EntityPtr& stub) override;
    // A house that has all its parts accepts more of them only for its next star.
    void PutIntoHouse(const EntityPtr& part);
    void Enter(BaseEntityPopupState& state, const GameEntity& stub);

    std::vector<std::string> _housePartIds;
    engine::Lazy<IToasts> _toasts;
    std::unique_ptr<BaseEntityPopupState> _toolbox;
    std::unique_ptr<BaseEntityPopupState> _assignWorkers;
};

}  // namespace game
