#pragma once

#include <string>

#include "engine/scene/component.h"

namespace game {

class IUiManager;

// A tap on its button opens a page of the help.
class HelpButton final : public engine::Component {
public:
    std::string Page, Speaker;

    void Construct(IUiManager& windows) { _windows = &windows; }

    RECORD_FROM(engine::Component, HelpButton, Page, Speaker)

private:
    void OnStarted() override;

    IUiManager* _windows = nullptr;
};

}  // namespace game
