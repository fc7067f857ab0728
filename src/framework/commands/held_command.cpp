/*
 * Writes a command as JSON through its record type, without knowing its class.
 */
#include "framework/commands/held_command.h"

#include "engine/json/record_json.h"

namespace game {

std::string HeldCommand::ToJson() const {
    engine::JsonWriter writer;
    engine::WriteJson(writer, Type().AsValue(), Record());
    return writer.Take();
}

}  // namespace game
