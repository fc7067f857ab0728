/*
 * Switches objects on and off by a boolean property. The base class follows the property and
 * passes each value to the virtual SetObjectActive. The derived classes replace one step each: how
 * the object is hidden, or how a failure is reported.
 */
#include "engine/binding/binding_check.h"
#include "engine/binding/member_binding.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "engine/ui/canvas_group.h"
#include "ui/bindings/needed.h"

namespace game {

using namespace engine;

// Shows its object while a property is true, as <Bind Active="…"/> does.
class EnableObjectBinding : public MemberBinding {
public:
    BindingPath ViewModelPropertyName;

    void Check(BindingCheck& check) const override { check.Readable(ViewModelPropertyName); }

    RECORD_FROM(MemberBinding, EnableObjectBinding, ViewModelPropertyName)

private:
    void Connect() override {
        Follow(ViewModelPropertyName, [this](const BoundValue& value) { SetObjectActive(value.As<bool>()); });
    }
    // Overridden where hiding must not deactivate the whole object.
    virtual void SetObjectActive(bool active) { Owner().SetActive(active); }
};

// Switches its object just as the base class does, but logs a failure twice: the exception itself,
// then a line with the property's path and the object's name.
class ToggleObjectBinding : public EnableObjectBinding {
    RECORD_FROM(EnableObjectBinding, ToggleObjectBinding)

private:
    void Report(const std::exception_ptr& failure, std::string_view) const override {
        LogException(failure, Owner().Name);
        LogError(Format("Exception in binding {0} {1}: {2}", ViewModelPropertyName.Text(), Owner().Name,
                        DescribeException(failure)));
    }
};

// Hides through the object's CanvasGroup, so that it keeps its place in a layout.
class HideObjectBinding : public EnableObjectBinding {
public:
    void Check(BindingCheck& check) const override {
        // Throws when the CanvasGroup is missing, before the property is checked.
        Needed<CanvasGroup>(*this);
        EnableObjectBinding::Check(check);
    }

    RECORD_FROM(EnableObjectBinding, HideObjectBinding)

private:
    void SetObjectActive(bool active) override {
        auto& group = Needed<CanvasGroup>(*this);
        // The three belong together: with Alpha alone at 0, the unseen object could still take
        // taps. The object itself stays active.
        group.Alpha = active ? 1 : 0;
        group.Interactable = active;
        group.BlocksRaycasts = active;
    }
};

}  // namespace game

DEFINE_COMPONENT(game::EnableObjectBinding)
DEFINE_COMPONENT(game::ToggleObjectBinding)
DEFINE_COMPONENT(game::HideObjectBinding)
