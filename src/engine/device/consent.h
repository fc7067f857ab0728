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
    bool IsMediated = false;  // the platform has passed the consent on to that service
};

struct CmpReadyStatus {
    bool ShouldCollectConsent = false;
    std::vector<ServiceConsent> Consents = {};
    bool HasGeolocationRules = false;
    std::string CountryCode = {};
    std::string RegionCode = {};
};

// The platform's consent management. It knows where the law requires consent, and has its own banner.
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

    // Both may fail or never answer.
    virtual Task<CmpReadyStatus> Start() = 0;
    virtual Task<std::vector<ServiceConsent>> ShowFirstLayer() = 0;
};

// Is ready at once and needs no consent, since no data leaves this machine. It can be set to simulate a banner.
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
