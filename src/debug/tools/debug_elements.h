#pragma once

#include <string>

#include "engine/scene/object.h"
#include "engine/ui/widgets/image.h"
#include "engine/ui/widgets/label.h"

namespace game {

// Shows one value in an overlay.
class InputElementDebugView : public engine::Component {
public:
    void SetTitle(std::string text) { title->Text = std::move(text); }

private:
    engine::Ref<engine::Label> title;
    RECORD_FROM(engine::Component, InputElementDebugView, title)
};

// Shows a green or red mark, and when the value was last true.
class BoolDebugView final : public InputElementDebugView {
public:
    void SetValue(bool isActive, bool updateTimer);

private:
    engine::Ref<engine::Image> image;
    engine::Ref<engine::Label> timer;
    RECORD_FROM(InputElementDebugView, BoolDebugView, image, timer)
};

// Shows a text, and when it last changed.
class TextDebugView final : public InputElementDebugView {
public:
    void SetValue(std::string text);

private:
    engine::Ref<engine::Label> info;
    engine::Ref<engine::Label> timer;
    RECORD_FROM(InputElementDebugView, TextDebugView, info, timer)
};

// A panel over the game that a cheat switches on.
class DebugOverlay : public engine::Component {
public:
    void SetState(bool active) { Owner().SetActive(active); }
    RECORD_FROM(engine::Component, DebugOverlay)

protected:
    void OnCreated() override { SetState(false); }
};

}  // namespace game
