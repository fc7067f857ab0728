/*
 * Callers read the remembered answer through IsOnline without waiting, while Check renews it in
 * the background.
 */
#pragma once

#include "engine/tasks/task.h"
#include "framework/updates/i_updatable.h"
#include "services/analytics/i_online_status.h"

namespace engine {
class INetwork;
}

namespace game {

class UpdateService;
struct SdkSettings;

// Regularly asks a host whether the device is online, and remembers the answer.
class OnlineStatusService final : public IOnlineStatus, public IUpdatable {
public:
    // Both the interval between checks and the time limit that Check gives its request, so a
    // change affects both.
    static constexpr float UpdateCooldown = 15;

    OnlineStatusService(engine::INetwork& network, const SdkSettings& settings, UpdateService& updates)
        : _network(network), _settings(settings), _updates(updates) {}

    engine::Task<> Start();
    bool IsOnline() const override;
    void DoUpdate(float delta) override;

private:
    engine::Task<> Check();

    engine::INetwork& _network;
    const SdkSettings& _settings;
    UpdateService& _updates;
    // Mutable because the const IsOnline clears it when the network is gone.
    mutable bool _isOnline = false;
    float _sinceCheck = 0;
};

}  // namespace game
