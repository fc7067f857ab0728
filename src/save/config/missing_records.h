#pragma once

#include "save/config/config_serializer.h"

namespace game {

// The server or an update may delete any record. This removes its id from the lists that name it. In a list that is
// read by index, a neighbour's id takes its place, so that saved indices keep their meaning.
void CloseGaps(const ConfigRecords& records);

}  // namespace game
