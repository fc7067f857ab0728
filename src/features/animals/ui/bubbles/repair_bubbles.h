/*
 * Declares the view models for a broken aviary: a counter of tools and the repair offer that a tap
 * opens. They share no state with each other, though each listens to the same wallet. In both,
 * Construct must run before SetData, and SetData before the other methods, because the pointers
 * start as null and are not checked.
 */
#pragma once

#include <functional>
#include <string>

#include "engine/binding/bound.h"
#include "engine/binding/property.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class AviaryActions;
class AviaryService;
class GameEntity;
class IConfigManager;
class IToasts;
class ITutorialFindService;
class IWallet;
class PriceList;
struct AviaryConfig;

// Over a broken aviary: how many of its tools the player has.
class AviaryBrokenBubbleViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> ToolIcon{this};
    engine::Property<int> CurrentToolsCount{this};
    engine::Property<int> RequiredToolsCount{this};
    engine::Property<float> CurrentToolsPercent{this};

    // The wallet is not const here, as SetData subscribes to its event.
    void Construct(IWallet& wallet, const IConfigManager& configs) {
        _wallet = &wallet;
        _configs = &configs;
    }

    void SetData(const GameEntity& aviary);

    BOUND(ToolIcon, CurrentToolsCount, RequiredToolsCount, CurrentToolsPercent)
    RECORD_FROM(ViewModelBehaviour, AviaryBrokenBubbleViewModel)

private:
    void UpdateTools();

    IWallet* _wallet = nullptr;
    const IConfigManager* _configs = nullptr;
    // Points into the config of the aviary given to SetData and does not own it, so the config
    // must outlive the bubble.
    const AviaryConfig* _config = nullptr;
};

// What a tap on a broken aviary opens.
class AviaryRepairBubbleViewModel final : public ViewModelBehaviour {
public:
    engine::Property<bool> RepairAvailable{this};

    void Construct(const AviaryService& aviaries, AviaryActions& actions, IWallet& wallet, IToasts& toasts,
                   ITutorialFindService& tutorials) {
        _aviaries = &aviaries;
        _actions = &actions;
        _wallet = &wallet;
        _toasts = &toasts;
        _tutorials = &tutorials;
    }

    // onRepair runs after the repair has completed and must be callable.
    void SetData(EntityPtr aviary, std::function<void()> onRepair);
    engine::Task<> RepairAviary();
    void ShowNotEnoughUpgradeResourcesHelp();

    BOUND(RepairAvailable, RepairAviary, ShowNotEnoughUpgradeResourcesHelp)
    RECORD_FROM(ViewModelBehaviour, AviaryRepairBubbleViewModel, container, resourcesTutorialId)

private:
    void UpdateAvailability();

    engine::Ref<PriceList> container;
    // The tutorial that ShowNotEnoughUpgradeResourcesHelp restarts; it comes with the record, like
    // the container above it.
    std::string resourcesTutorialId;

    const AviaryService* _aviaries = nullptr;
    AviaryActions* _actions = nullptr;
    IWallet* _wallet = nullptr;
    IToasts* _toasts = nullptr;
    ITutorialFindService* _tutorials = nullptr;
    // A pointer is kept, unlike in the broken bubble, because the repair needs the aviary's
    // position and CanRepair needs the aviary itself.
    EntityPtr _aviary;
    std::function<void()> _onRepair;
    // Written by UpdateAvailability and read by the help. It stays a member so that a press can
    // name the resource without another check.
    std::string _missingResourceId;
};

}  // namespace game
