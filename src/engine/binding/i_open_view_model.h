#pragma once

#include <string_view>

#include "engine/binding/bound_value.h"

namespace engine {

// A view model with every possible name, which replaces the real ones in a preview. Writing and calling do nothing.
class IOpenViewModel {
public:
    virtual BoundValue Read(std::string_view name) = 0;

protected:
    ~IOpenViewModel() = default;
};

}  // namespace engine
