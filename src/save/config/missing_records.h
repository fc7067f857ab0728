#pragma once

#include "save/config/config_serializer.h"

namespace game {

// The server can delete any record, and so can an update. Lists that name it go on without: where a list is read by
// place, the entry beside the gap fills it, so that what the save has counted keeps its meaning.
void CloseGaps(const ConfigRecords& records);

}  // namespace game
