/*
 * Uses a property purely as a signal to call a method: the new value is ignored and the method
 * gets no arguments.
 */
#include "engine/binding/binding_check.h"
#include "engine/binding/member_binding.h"
#include "engine/scene/define_component.h"

namespace game {

using namespace engine;

// Calls a view model's method at once, and again whenever a property changes.
class PropertyChangedEventBinder : public MemberBinding {
public:
    BindingPath ViewModelPropertyName;
    BindingPath ViewModelMethodName;

    void Check(BindingCheck& check) const override {
        check.Readable(ViewModelPropertyName);
        check.Callable(ViewModelMethodName);
    }

    RECORD_FROM(MemberBinding, PropertyChangedEventBinder, ViewModelPropertyName, ViewModelMethodName)

private:
    void Connect() override {
        EndPoint method(Owner(), ViewModelMethodName);
        // The lambda holds its own copy of the end point, which has to outlive Connect. The result
        // of the call is dropped, so the binder doesn't wait for it.
        Follow(ViewModelPropertyName, [method](const BoundValue&) { method.Call({}).Forget(); });
    }
};

}  // namespace game

DEFINE_COMPONENT(game::PropertyChangedEventBinder)
