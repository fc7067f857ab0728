#pragma once

#include <vector>

#include "engine/scene/component.h"
#include "engine/ui/graphic.h"

namespace game {

class CheatViewBuilder;

// The base of all views in the debug menu. The templates are in content/templates/Debug/menu.
class CheatViewBase : public engine::Component {
public:
    void Initialize(CheatViewBuilder& viewBuilder) { _viewBuilder = &viewBuilder; }
    void ApplyColors(engine::Color primary, engine::Color secondary);

protected:
    CheatViewBuilder* _viewBuilder = nullptr;

private:
    std::vector<engine::Ref<engine::Graphic>> _primaryGraphics;
    std::vector<engine::Ref<engine::Graphic>> _secondaryGraphics;
    RECORD_FROM(engine::Component, CheatViewBase, _primaryGraphics, _secondaryGraphics)
};

class CheatSplitterView final : public CheatViewBase {
    RECORD_FROM(CheatViewBase, CheatSplitterView)
};

}  // namespace game
