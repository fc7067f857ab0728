#pragma once

#include "engine/scene/template.h"
#include "engine/strings/format.h"
#include "engine/ui/layout/frame.h"
#include "support/engine_fixture.h"
#include "support/scripted_finger.h"

// The screen has the reference size, so that units are pixels.
class UiTest : public EngineTest {
protected:
    explicit UiTest(engine::Vector2Int screen = {1080, 1920}) : EngineTest(engine::Display::None, screen) {}
    void TearDown() override { EXPECT_EQ(Log.Take(), ""); }

    engine::Object& Make(const std::string& xml, engine::CopyOptions options = {}) {
        return engine::Template("test", xml).Copy(options);
    }
    // The objects on a canvas of their own.
    engine::Object& Show(const std::string& objects) { return Make("<Object><Canvas/>" + objects + "</Object>"); }

    engine::Object& Named(std::string_view name) {
        for (engine::Object* root : Scene.Roots()) {
            if (engine::Object* found = root->Name == name ? root : root->FindBelow(name)) return *found;
        }
        throw std::invalid_argument("no object " + std::string(name));
    }
    template <class T>
    T& Get(std::string_view name) {
        return *engine::Ref<T>(Named(name).Get<T>());
    }
    // "left bottom width height" in whole screen pixels.
    std::string Place(std::string_view name) {
        engine::Rect r = Get<engine::Frame>(name).ScreenRect();
        return engine::Format("{0} {1} {2} {3}", std::lround(r.X), std::lround(r.Y), std::lround(r.Width),
                              std::lround(r.Height));
    }
    void Step() { Loop.RunFrame(ScriptedFinger::kFrame); }

    ScriptedFinger Finger;
    engine::InputFeed& Feed = engine::Input::Current().Feed;
};
