#pragma once

#include <string>

#include "engine/binding/bound.h"
#include "engine/container/injected.h"
#include "engine/tasks/task.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IDeviceIdProvider;

// Shows the id of this device in analytics. It is empty when no sender has one.
class InfoPanelView final : public ViewModelBehaviour {
public:
    engine::Property<std::string> DeviceId{this};

    void Construct(engine::Optional<IDeviceIdProvider> provider) { _provider = provider; }

    BOUND(DeviceId)
    RECORD_FROM(ViewModelBehaviour, InfoPanelView)

private:
    void OnStarted() override;
    engine::Task<> ShowDeviceId();

    engine::Optional<IDeviceIdProvider> _provider;
};

}  // namespace game
