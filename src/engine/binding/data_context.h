#pragma once

#include <string>

#include "engine/binding/property.h"
#include "engine/scene/component.h"

namespace engine {

class RecordType;

// Represents a view model that is elsewhere, so that the bindings below can name its members directly. Each row of an
// ItemList gets one. For a child view model: <DataContext Class="HeaderViewModel"/> <Bind Model="Header"/>.
class DataContext : public Component, public PropertyNotifier {
public:
    Property<Ref<Tracked>> Model{this};

    // The authored class or, without one, that of the model. Null when there is neither.
    const RecordType* ModelClass() const;
    void SetModelClass(const RecordType* type) { _modelClass = type; }

    BOUND(Model)
    RECORD_FROM(Component, DataContext, Class)

private:
    std::string Class;
    mutable const RecordType* _modelClass = nullptr;
};

}  // namespace engine
