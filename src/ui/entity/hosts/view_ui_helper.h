#pragma once

#include <optional>

#include "save/config/liveops/live_ops_type.h"
#include "save/config/map_level_type.h"
#include "ui/entity/ui_view_factory.h"

namespace game {

class GameEntity;
class ILiveOpsIndications;
class LiveOpsBubbleViewModel;
class MapLevelService;
struct GameUISettings;

struct LiveOpsBadge {
    LiveOpsType Type;
    LiveOpsType VisualType;
    bool operator==(const LiveOpsBadge&) const = default;
};

// The event that using the entity advances: the main live op, or else its battle pass, or else any other pass.
std::optional<LiveOpsBadge> ChooseLiveOpsBadge(const ILiveOpsIndications& liveOps, MapLevelType level,
                                               const GameEntity& entity);

class ViewUIHelper {
public:
    ViewUIHelper(ILiveOpsIndications& liveOps, const GameUISettings& settings, UIViewFactory& factory,
                 MapLevelService& mapLevels)
        : _liveOps(liveOps), _settings(settings), _factory(factory), _mapLevels(mapLevels) {}

    // Returns null when the entity gets no badge.
    LiveOpsBubbleViewModel* CreateLiveOpsUI(const GameEntity& entity, engine::Object& parent,
                                            const BubbleData& placement) const;

private:
    ILiveOpsIndications& _liveOps;
    const GameUISettings& _settings;
    UIViewFactory& _factory;
    MapLevelService& _mapLevels;
};

}  // namespace game
