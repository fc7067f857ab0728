/*
 * Declares a common base for reward windows and three final classes that differ in where they take
 * their content from. The caller fills a window through its SetEntity and may then hand over
 * withheld rewards with SetPaidBefore. The base does the rest, including what happens to the
 * rewards on closing.
 */
#pragma once

#include <span>
#include <string>

#include "engine/binding/bound.h"
#include "engine/binding/property.h"
#include "engine/scene/ref.h"
#include "ui/counters/shown_wallet.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class AnimalsInfoService;
class GameEntity;
class PopupRewardsAnimator;
class RewardList;
class RewardObjectUIController;
struct AnimalConfig;

// Celebrates something with its picture and its rewards, which have been granted by then.
class ZooRewardWindow : public AnimatedWindowBase {
public:
    // Optional: a window opened without withheld rewards is filled by SetEntity alone.
    void SetPaidBefore(ShownWallet::Withheld rewards);

    engine::Property<std::string> Icon{this};
    engine::Property<std::string> Name{this};

    void Construct(const AnimalsInfoService& animals) { _animals = &animals; }

    BOUND(Icon, Name)
    RECORD_FROM(AnimatedWindowBase, ZooRewardWindow, _rewards, rewardsAnimator, rewardObjectUIController)

protected:
    // Protected, because callers go through the SetEntity of a derived class, which knows the
    // right config fields.
    void Show(const std::string& icon, const std::string& animalId, std::span<const std::string> rewardIds,
              std::span<const int> amounts);

private:
    void OnBeforeClose() override;
    void OnWindowClose() override;

    engine::Ref<RewardList> _rewards;
    engine::Ref<PopupRewardsAnimator> rewardsAnimator;
    engine::Ref<RewardObjectUIController> rewardObjectUIController;

    const AnimalsInfoService* _animals = nullptr;
};

class AviaryUnlockedViewModel final : public ZooRewardWindow {
public:
    void SetEntity(const GameEntity& aviary);

    RECORD_FROM(ZooRewardWindow, AviaryUnlockedViewModel)
};

class AviaryCompletedViewModel final : public ZooRewardWindow {
public:
    void SetEntity(const GameEntity& aviary);

    RECORD_FROM(ZooRewardWindow, AviaryCompletedViewModel)
};

// Takes a config instead of an entity, so a chain can be celebrated without any animal of it at
// hand.
class AnimalChainUnlockedViewModel final : public ZooRewardWindow {
public:
    void SetEntity(const AnimalConfig& finalAnimal);

    RECORD_FROM(ZooRewardWindow, AnimalChainUnlockedViewModel)
};

}  // namespace game
