/*
 * Joins the answers of many triggers into one decision: whether a live op or offer is to be
 * activated now. Triggers are added first, and Initialize then lets them subscribe to their
 * events. Each ProcessTriggers call asks the deactivation triggers before the activation triggers,
 * and Release ends the subscriptions.
 */
#include "liveops/framework/triggers/composite_trigger.h"

#include <algorithm>
#include <span>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "liveops/framework/triggers/base_trigger.h"
#include "save/config/liveops/activateable_config.h"

namespace game {

using namespace engine;

namespace {

struct LogicOperators {
    static constexpr std::string_view kAnd = "and";
    static constexpr std::string_view kOr = "or";
};

// Every trigger is asked, even if the result is known already, because some remember their answer.
bool Evaluate(std::span<const std::unique_ptr<BaseTrigger>> triggers, std::span<const std::string> operators,
              std::string_view tag) {
    // An empty list never passes: without deactivation triggers nothing is deactivated, and
    // without activation triggers nothing is activated.
    if (triggers.empty()) return false;
    bool result = triggers[0]->IsTriggerPassed(tag);
    // The result so far is always the left operand. For "true or false and false" this gives (true
    // or false) and false, which is false, where the usual precedence would give true.
    for (size_t i = 1; i < triggers.size(); ++i) {
        bool answer = triggers[i]->IsTriggerPassed(tag);
        // Operator i - 1 stands between triggers i - 1 and i. A list that is too short is filled
        // up with "and": three triggers with the single operator "or" give (a or b) and c.
        std::string_view word = i <= operators.size() ? operators[i - 1] : LogicOperators::kAnd;
        if (word == LogicOperators::kAnd) {
            result = result && answer;
        } else if (word == LogicOperators::kOr) {
            result = result || answer;
        } else {
            // The result stays as it was, so the answer of this trigger has no influence.
            LogError(Format("Wrong logic operator {0} at {1}", word, triggers[i]->Id));
        }
    }
    return result;
}

}  // namespace

CompositeTrigger::CompositeTrigger(ActivateableType type, const ActivateableConfig& config)
    : Type(type), _config(config) {}

CompositeTrigger::~CompositeTrigger() = default;

const std::string& CompositeTrigger::ActivateableID() const { return _config.Id; }

void CompositeTrigger::AddActivationTrigger(std::unique_ptr<BaseTrigger> trigger) {
    // The tag has to be read before the move, which leaves the pointer null.
    _affectedTags.push_back(trigger->OfferTag);
    _activation.push_back(std::move(trigger));
}

void CompositeTrigger::AddDeactivationTrigger(std::unique_ptr<BaseTrigger> trigger) {
    _affectedTags.push_back(trigger->OfferTag);
    _deactivation.push_back(std::move(trigger));
}

void CompositeTrigger::Initialize() {
    for (const auto& trigger : _activation) trigger->Init();
    for (const auto& trigger : _deactivation) trigger->Init();
}

void CompositeTrigger::Release() {
    for (const auto& trigger : _activation) trigger->Release();
    for (const auto& trigger : _deactivation) trigger->Release();
}

bool CompositeTrigger::ProcessTriggers(std::string_view tag, MapLevelType level) {
    // On a level that the config doesn't list, no trigger is asked, so their stored answers don't
    // change either.
    if (_isDeactivated || std::ranges::count(_config.IslandIds, level) == 0) return false;
    // Deactivation wins over activation. Once it passes, the activation triggers are no longer
    // asked, and the check above keeps the flag from being computed again.
    _isDeactivated = Evaluate(_deactivation, _config.DeactivationTriggersLogicOperators, tag);
    return !_isDeactivated && Evaluate(_activation, _config.ActivationTriggersLogicOperators, tag);
}

std::string CompositeTrigger::CollectTriggersInfo() const {
    std::string info = "Activation triggers:\n";
    for (const auto& trigger : _activation) info += trigger->CollectTriggerInfo() + '\n';
    info += "DeactivationTriggers:\n";
    for (const auto& trigger : _deactivation) info += trigger->CollectTriggerInfo() + '\n';
    return info;
}

}  // namespace game
