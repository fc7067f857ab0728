#pragma once

#include <string>

#include "engine/records/describe.h"

namespace game {

// Travels with every change of a currency and says why it happened.
struct CurrencyEventData {
    bool IsAdded = false;      // else spent
    std::string ItemId;        // what it was spent on, or came from
    std::string Action;        // "start_producing"
    std::string Source;        // the screen: "level"
    bool IsTakenBack = false;  // by an undo, which free energy doesn't spare the player
    RECORD(CurrencyEventData, IsAdded, ItemId, Action, Source)
};

struct ItemFlowEventData {
    std::string Action;
    RECORD(ItemFlowEventData, Action)
};

}  // namespace game
