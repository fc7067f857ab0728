#pragma once

#include <string>
#include <vector>

#include "engine/binding/property.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/scene/ref.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
class Object;
}  // namespace engine

namespace game {

class IConfigManager;
struct LotteryRewardsConfig;

enum class LotteryStateType { Default, Gold, Completed };
ENUM_NAMES(LotteryStateType, Default, Gold, Completed)

// A segment of the wheel.
class LotteryElementViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> Icon{this};
    engine::Property<bool> IsCurrency{this};
    engine::Property<bool> IsDarkState{this};
    engine::Property<std::string> Text{this};
    engine::Property<LotteryStateType> State{this};
    engine::Property<bool> IsClaimed{this};

    void Show(const LotteryRewardsConfig& reward, const IConfigManager& configs, bool isClaimed);
    engine::Object& Prize() const { return *prize; }
    // Its reward has been won: first it jumps, then it is taken off the wheel.
    void PlayWon();
    void Claim();

    BOUND(Icon, IsCurrency, IsDarkState, Text, State, IsClaimed)
    RECORD_FROM(ViewModelBehaviour, LotteryElementViewModel, animator, prize)

private:
    engine::Ref<engine::Animator> animator;
    engine::Ref<engine::Object> prize;
};

class LotteryProgressDotViewModel final : public ViewModelBehaviour {
public:
    engine::Property<bool> IsDone{this};

    BOUND(IsDone)
    RECORD_FROM(ViewModelBehaviour, LotteryProgressDotViewModel)
};

// A dot for each wheel of the event; none when there is only one wheel.
class LotteryProgressPanelViewModel final : public ViewModelBehaviour {
public:
    void SetInfo(int currentLevel, int totalLevels);

    RECORD_FROM(ViewModelBehaviour, LotteryProgressPanelViewModel, dots)

private:
    std::vector<engine::Ref<LotteryProgressDotViewModel>> dots;
};

}  // namespace game
