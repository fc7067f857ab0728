#pragma once

#include <string>
#include <vector>

#include "engine/device/answer.h"
#include "engine/events/event.h"
#include "engine/tasks/task.h"

namespace engine {

struct ServiceConsent {
    std::string Name;
    std::string TemplateId;
    bool IsGiven = false;
    bool IsMediated = false;  // the platform has passed it on to that service
};

struct CmpReadyStatus {
    bool ShouldCollectConsent = false;
    std::vector<ServiceConsent> Consents = {};
    bool HasGeolocationRules = false;
    std::string CountryCode = {};
    std::string RegionCode = {};
};

// The platform's consent management: it knows where the law asks for consent, and has a banner of its own.
class IConsentPlatform {
public:
    struct Settings {
        std::string SettingsId;
        int RequestTimeout = 0;  // milliseconds
        int InitializationTimeout = 0;
        bool IsDebug = false;
        bool Mediates = false;
        bool ClosesOnBack = true;
    };

    virtual ~IConsentPlatform() = default;

    // Read by Start.
    Settings Setup;
    Event<const std::vector<ServiceConsent>&> Mediated;

    // Either may fail, or never answer.
    virtual Task<CmpReadyStatus> Start() = 0;
    virtual Task<std::vector<ServiceConsent>> ShowFirstLayer() = 0;
};

// No data leaves this machine, so it is ready at once and has nothing to ask, unless it is told to pretend.
class LocalConsentPlatform : public IConsentPlatform {
public:
    Answer<CmpReadyStatus> Status{{}};
    Answer<std::vector<ServiceConsent>> Response{{}};
    bool StartFails = false;
    bool BannerFails = false;
    int TimesAsked = 0;

    Task<CmpReadyStatus> Start() override;
    Task<std::vector<ServiceConsent>> ShowFirstLayer() override;
};

}  // namespace engine
