#pragma once

#include "engine/graphics/sprite_ref.h"
#include "engine/math/color.h"
#include "save/config/liveops/live_ops_type.h"
#include "ui/view_models/view_model_behaviour.h"

// How a window that serves several kinds of event takes on the look of one.
namespace game {

struct VisualSystemSettings;

// Takes the colours from LiveOpsWindowColors in the settings. Its template is windows/live_ops/decor.
class LiveOpsWindowDecorViewModel final : public ViewModelBehaviour {
public:
    engine::Property<engine::Color> DecorColor1{this};
    engine::Property<engine::Color> DecorColor2{this};
    engine::Property<engine::SpriteRef> LiveOpsImage{this};

    void Construct(VisualSystemSettings& settings) { _settings = &settings; }
    void Init(LiveOpsType visualType);

    BOUND(DecorColor1, DecorColor2, LiveOpsImage)
    RECORD_FROM(ViewModelBehaviour, LiveOpsWindowDecorViewModel)

private:
    const VisualSystemSettings* _settings = nullptr;
};

// Uses the decor switchers in its own template (ui/switchers/), which bind to DecorType.
class BaseLiveOpsDecor : public ViewModelBehaviour {
public:
    engine::Property<LiveOpsType> DecorType{this};

    void Init(LiveOpsType decorType) { DecorType.SetAndNotify(decorType); }

    BOUND(DecorType)
    RECORD_FROM(ViewModelBehaviour, BaseLiveOpsDecor)
};

}  // namespace game
