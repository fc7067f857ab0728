#pragma once

#include "engine/scene/component.h"

namespace game {

class IUiManager;

// A tap on its button tells what a generator does, before there is one.
class EnergyGeneratorHelpButton final : public engine::Component {
public:
    void Construct(IUiManager& windows) { _windows = &windows; }

    RECORD_FROM(engine::Component, EnergyGeneratorHelpButton)

private:
    void OnStarted() override;

    IUiManager* _windows = nullptr;
};

}  // namespace game
