/*
 * Registers the DataContext component and works out which class its model has.
 */
#include "engine/binding/data_context.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(engine::DataContext)

namespace engine {

const RecordType* DataContext::ModelClass() const {
    if (!_modelClass && !Class.empty()) {
        _modelClass = FindBoundClass(Class);
        if (!_modelClass) throw BindingError("there is no view model class " + Class);
    }
    // The model's own class isn't cached, because another model may be set later.
    return _modelClass || !*Model ? _modelClass : ClassOf(**Model);
}

}  // namespace engine
