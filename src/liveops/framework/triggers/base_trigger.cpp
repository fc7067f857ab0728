/*
 * Stores the answer of each check for later queries, and passes the trigger's own tag on when an
 * event calls for a new check.
 */
#include "liveops/framework/triggers/base_trigger.h"

#include "engine/strings/format.h"
#include "liveops/framework/triggers/triggers_processor.h"

namespace game {

// Completed() still gives the previous answer while Holds() runs.
bool BaseTrigger::IsTriggerPassed(std::string_view) { return _completed = Holds(); }

std::string BaseTrigger::CollectTriggerInfo() const {
    return engine::Format("Trigger: {0}, Completed: {1}", OfferTag, _completed ? "True" : "False");
}

void BaseTrigger::ProcessTriggers() { _processor.ProcessTriggers(OfferTag); }

}  // namespace game
