#include "ui/windows/window_type.h"

#include "engine/records/value_type.h"

namespace game {

std::string WindowType::Name() const {
    const engine::RecordType* described = engine::RecordType::Of(*_type);
    return described ? std::string(described->Name) : _type->name();
}

}  // namespace game
