#pragma once

#include <string>

#include "engine/records/describe.h"

namespace game {

// Describes why a currency has changed. It is passed along with every change.
struct CurrencyEventData {
    bool IsAdded = false;      // otherwise it was spent
    std::string ItemId;        // what it was spent on, or came from
    std::string Action;        // for example "start_producing"
    std::string Source;        // the screen, for example "level"
    bool IsTakenBack = false;  // by undoing a merge; that must also be paid while energy is free
    RECORD(CurrencyEventData, IsAdded, ItemId, Action, Source)
};

struct ItemFlowEventData {
    std::string Action;
    RECORD(ItemFlowEventData, Action)
};

}  // namespace game
