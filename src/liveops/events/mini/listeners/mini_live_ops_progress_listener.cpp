#include "liveops/events/mini/listeners/mini_live_ops_progress_listener.h"

#include <stdexcept>

#include "engine/strings/format.h"
#include "liveops/events/mini/mini_live_ops_progress_calculator.h"
#include "save/config/liveops/live_ops_configs.h"

namespace game {

using namespace engine;

void MiniLiveOpsProgressListener::Init(const MiniLiveOpsConfig& config, MiniLiveOpsProgressCalculator& calculator) {
    _config = &config;
    _calculator = &calculator;
    Subscribe(_events);
}

float MiniLiveOpsProgressListener::PointsPerAction(size_t index) const {
    if (index < _config->PointsPerAction.size()) return _config->PointsPerAction[index];
    throw std::out_of_range(Format("{0} needs {1} entries in PointsPerAction", _config->Id, index + 1));
}

int MiniLiveOpsProgressListener::AddProgress(float points) const {
    return _calculator->AddProgress(static_cast<int>(points));
}

}  // namespace game
