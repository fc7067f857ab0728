#pragma once

#include <string>

#include "engine/binding/property.h"
#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Frame;
}

namespace game {

class HarborCargoViewModel;
class RewardList;
struct HarborWindowServices;

// Beside a slot: what it asks for, what the player has, and what loading pays.
class HarborCargoLoadViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> ProductIconPath{this};
    engine::Property<int> Count{this};  // in stock
    engine::Property<int> Target{this};
    engine::Property<bool> HasEnough{this};
    engine::Property<bool> IsAlternateView{this};

    void Construct(HarborWindowServices& services) { _services = &services; }
    void SetCargo(HarborCargoViewModel& slot);
    // Points the bubble's tail at a slot, and keeps its body on the screen.
    void PointAt(engine::Vector3 slot, engine::Vector2 offset);

    // Offers to buy what is missing for gems first.
    engine::Task<> LoadElement();
    void FindElement();
    void Dismiss();

    BOUND(ProductIconPath, Count, Target, HasEnough, IsAlternateView, LoadElement, FindElement, Dismiss)
    RECORD_FROM(ViewModelBehaviour, HarborCargoLoadViewModel, _rewards, _body)

private:
    engine::Task<> OfferMissing(std::string productId, int required);

    engine::Ref<RewardList> _rewards;
    engine::Ref<engine::Frame> _body;
    HarborWindowServices* _services = nullptr;
    engine::Ref<HarborCargoViewModel> _slot;
};

}  // namespace game
