#pragma once

#include <memory>
#include <string>
#include <vector>

#include "save/config/map_level_type.h"

namespace game {

class BaseTrigger;
struct ActivateableConfig;

enum class ActivateableType { Offer, LiveOps };

// All triggers of one live op or offer. Their answers are joined by its operators, from left to right without
// precedence.
class CompositeTrigger {
public:
    CompositeTrigger(ActivateableType type, const ActivateableConfig& config);
    ~CompositeTrigger();

    const ActivateableType Type;
    const std::string& ActivateableID() const;
    // One tag for each trigger, so a tag may occur twice.
    const std::vector<std::string_view>& AffectedTags() const { return _affectedTags; }
    // Once it is deactivated, it never passes again.
    bool IsDeactivated() const { return _isDeactivated; }

    void AddActivationTrigger(std::unique_ptr<BaseTrigger> trigger);
    void AddDeactivationTrigger(std::unique_ptr<BaseTrigger> trigger);
    void Initialize();
    void Release();

    // Returns whether its live op or offer is to be activated now.
    bool ProcessTriggers(std::string_view tag, MapLevelType level);
    std::string CollectTriggersInfo() const;

private:
    const ActivateableConfig& _config;
    std::vector<std::unique_ptr<BaseTrigger>> _activation;
    std::vector<std::unique_ptr<BaseTrigger>> _deactivation;
    std::vector<std::string_view> _affectedTags;
    bool _isDeactivated = false;
};

using CompositeTriggers = std::vector<std::unique_ptr<CompositeTrigger>>;

}  // namespace game
