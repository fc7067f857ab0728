#pragma once

#include "engine/container/injected.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"

namespace engine {
class LocalAdNetwork;
}

namespace game {

class IUiManager;

// Gives the local ad network something to show: postcards, with a minute between them.
class Postcards final : public engine::Tracked {
public:
    Postcards(engine::LocalAdNetwork& network, engine::Lazy<IUiManager> windows);

private:
    engine::Task<> Show();

    engine::LocalAdNetwork& _network;
    engine::Lazy<IUiManager> _windows;
};

}  // namespace game
