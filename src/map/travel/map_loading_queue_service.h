#pragma once

#include <deque>
#include <exception>
#include <string>

#include "map/levels/i_map_loading_queue_service.h"

namespace game {

class ILoadingScreen;
class LevelSwitcher;

// All travels use this service: it loads one map after another, behind the same loading screen.
class MapLoadingQueueService final : public IMapLoadingQueueService {
public:
    MapLoadingQueueService(ILoadingScreen& screen, LevelSwitcher& levels) : _screen(screen), _levels(levels) {}

    engine::Task<> Load(std::string levelId) override;
    engine::Task<> Run() override;
    bool HasNext() const override { return !_queue.empty(); }

private:
    // False when no map could be loaded.
    engine::Task<bool> LoadOrReturn(std::string levelId);

    ILoadingScreen& _screen;
    LevelSwitcher& _levels;
    std::deque<std::string> _queue;
    bool _isLoading = false;
    std::string _lastLoaded;
};

}  // namespace game
