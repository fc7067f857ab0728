#pragma once

#include "engine/binding/bound.h"
#include "engine/binding/property.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/windows/ui_window_base.h"

namespace game {

class AviaryActions;
class IWallet;
class PriceList;

// The price of an aviary's first level. No aviary of ours has one, so nothing opens it.
class AviaryBuildViewModel final : public UiWindowBase {
public:
    engine::Property<bool> IsAvailable{this};

    void Construct(const IWallet& wallet, AviaryActions& actions) {
        _wallet = &wallet;
        _actions = &actions;
    }

    void SetEntity(EntityPtr aviary);
    engine::Task<> Build();

    BOUND(IsAvailable, Build)
    RECORD_FROM(UiWindowBase, AviaryBuildViewModel, _resources)

private:
    engine::Ref<PriceList> _resources;

    const IWallet* _wallet = nullptr;
    AviaryActions* _actions = nullptr;
    EntityPtr _aviary;
};

}  // namespace game
