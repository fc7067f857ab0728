#pragma once

#include <string>

#include "engine/device/ads.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"

namespace game {

// Keeps one ad of a kind loaded. After each showing it loads another one; after a failure it tries again, each time
// after a longer pause.
class AdUnit : public engine::Tracked {
public:
    AdUnit(engine::IAdNetwork& network, engine::AdKind kind, std::string id)
        : _network(network), _kind(kind), _id(std::move(id)) {}

    // Loads the first ad. Subscribe to the notices before this call, to get them before the next ad is requested.
    void Start();

    const std::string& Id() const { return _id; }
    engine::AdNotices& Notices() const { return _network.Notices(_kind); }
    bool IsReady() const { return _network.IsLoaded(_kind, _id); }
    void ShowIfReady();

private:
    void Load() { _network.Load(_kind, _id); }
    engine::Task<> Retry();

    engine::IAdNetwork& _network;
    const engine::AdKind _kind;
    const std::string _id;
    int _retryAttempt = 0;
};

}  // namespace game
