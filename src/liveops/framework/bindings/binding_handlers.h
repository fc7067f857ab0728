#pragma once

#include <string>

namespace game {

class IConfigManager;
class ILiveOpsesService;
class IOffersService;
class ITimeService;
class OffersDataProvider;
struct ActivateableConfig;

// Starts and ends what is bound to a live op. There is a handler for live ops and one for offers; each ignores the
// other's ids.
class BindingHandler {
protected:
    BindingHandler(IConfigManager& configs, ITimeService& time) : _time(time), _configs(configs) {}
    // Logs an error and returns null when there is none.
    const ActivateableConfig* TryGetConfig(const std::string& id) const;

    const ITimeService& _time;

private:
    const IConfigManager& _configs;
};

class LiveOpsBindingHandler final : BindingHandler {
public:
    LiveOpsBindingHandler(IConfigManager& configs, ITimeService& time, ILiveOpsesService& liveOpses)
        : BindingHandler(configs, time), _liveOpses(liveOpses) {}

    void ActivateBindedLiveOpses(const std::string& id);
    void CompleteBindedLiveOpses(const std::string& id);

private:
    ILiveOpsesService& _liveOpses;
};

class OffersBindingHandler final : BindingHandler {
public:
    OffersBindingHandler(IConfigManager& configs, ITimeService& time, IOffersService& offers,
                         OffersDataProvider& section)
        : BindingHandler(configs, time), _offers(offers), _section(section) {}

    void ActivateBindedOffers(const std::string& id);
    void CompleteBindedOffers(const std::string& id);

private:
    IOffersService& _offers;
    OffersDataProvider& _section;
};

}  // namespace game
