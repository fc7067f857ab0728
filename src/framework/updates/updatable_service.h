#pragma once

#include "framework/updates/update_service.h"

namespace game {

// A service whose DoUpdate runs every frame from its Begin to its End.
class UpdatableService : public Service, public IUpdatable {
public:
    explicit UpdatableService(UpdateService& update) : _update(update) {}

    void Begin() override {
        Service::Begin();
        _update.AddToUpdateQueue(*this);
    }
    void End() override {
        _update.RemoveFromUpdateQueue(*this);
        Service::End();
    }

private:
    UpdateService& _update;
};

}  // namespace game
