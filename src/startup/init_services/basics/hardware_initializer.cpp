#include "startup/init_services/basics/hardware_initializer.h"

#include "engine/loop/frame_loop.h"

using namespace engine;

namespace game {

Task<> HardwareInitializer::Init() {
    if (!IsInitialized()) FrameLoop::Current().TargetFrameRate = 60;
    MarkInitialized();
    co_return;
}

}  // namespace game
