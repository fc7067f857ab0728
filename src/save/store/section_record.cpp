/*
 * Throws the error for using a section's record while it is absent, naming the record's type.
 */
#include "save/store/section_record.h"

#include <stdexcept>

#include "engine/strings/format.h"

namespace game {

void ThrowRecordIsAbsent(const engine::RecordType& type) {
    throw std::logic_error(engine::Format("there is no {0} yet: load the save or make the record first", type.Name));
}

}  // namespace game
