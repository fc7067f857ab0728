/*
 * Defaults for records without rules of their own: nothing to do after a load, and valid when Id
 * is not empty.
 */
#include "save/config/entity_with_id.h"

#include "save/config/config_class.h"

namespace game {

void EntityWithId::PostParse(const ConfigsById&) {}

bool EntityWithId::Validate(const ConfigsById&) const { return !Id.empty(); }

std::string EntityWithId::ToText() const { return Id + " " + std::string(ClassOf(*this).FullName); }

}  // namespace game
