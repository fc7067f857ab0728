#include "services/consent/consent_steps.h"

#include "engine/device/consent.h"
#include "engine/device/network.h"
#include "engine/files/files.h"
#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "engine/strings/format.h"
#include "engine/tasks/wait.h"
#include "services/consent/user_consent_context.h"
#include "services/consent/user_consent_manager.h"
#include "services/consent/user_consent_settings.h"

namespace game {

using namespace engine;

namespace {

constexpr std::string_view kManagerVersion = "1.0";
constexpr int kPlatformTimeout = 10000;  // milliseconds

void LogMediation(const std::vector<ServiceConsent>& applied) {
    UserConsentManager::Log("Consent Mediation: here we go!");
    for (const ServiceConsent& consent : applied)
        UserConsentManager::Log(
            Format("Applied to: {0} with id {1}. Mediated: {2}", consent.Name, consent.TemplateId, consent.IsMediated));
    UserConsentManager::Log("Consent Mediation: thats all!");
}

}  // namespace

Task<> InitStep::DoStep() {
    if (_settings.cmpSettingsId.empty()) {
        UserConsentManager::LogError("The SDK settings id is missing from the consent settings");
        co_return;
    }
    try {
        _context.SetVersion(kManagerVersion);
    } catch (const FileError& failure) {
        // If the disk is full, the player is told so when the game is saved, not here.
        UserConsentManager::LogWarning(failure.what());
    }
    UserConsentManager::Log(Format("Version {0}", kManagerVersion));
    _platform.Setup = {.SettingsId = _settings.cmpSettingsId,
                       .RequestTimeout = kPlatformTimeout,
                       .InitializationTimeout = kPlatformTimeout,
                       .Mediates = true,
                       .ClosesOnBack = false};
#ifndef NDEBUG
    _platform.Setup.IsDebug = true;
#endif
    _platform.Mediated.Add(*this, LogMediation);
    co_await NextFrame();
    StartPlatform().Forget();
}

Task<> InitStep::StartPlatform() {
    try {
        CmpReadyStatus status = co_await _platform.Start();
        UserConsentManager::Log(Format("Ready. Should collect consent {0}, geo is {1}, {2} consents, in {3} {4}",
                                       status.ShouldCollectConsent, status.HasGeolocationRules, status.Consents.size(),
                                       status.CountryCode, status.RegionCode));
        _context.CmpReadyStatus = std::move(status);
    } catch (const TaskCancelled&) {
        throw;
    } catch (const std::exception& failure) {
        UserConsentManager::LogWarning(failure.what());
        _context.CmpInitializationError = true;
    }
}

Task<> GdprStep::DoStep() {
    if (_context.IsGdprConsentStored()) {
        UserConsentManager::Log("Found GDPR consent, skip the step.");
        return DoneTask();
    }
    UserConsentManager::Log("No GDPR consent is stored, so the GDPR window is shown.");
    return _manager->ShowGdprWindow(false, {});
}

bool SettingsCmpStep::IsStepReadyToDo() const { return _context.ListsServices(); }

Task<> SettingsCmpStep::DoStep() {
    UserConsentManager::Log("Waiting for CMP consent.");
    std::vector<ServiceConsent> answers = co_await _platform.ShowFirstLayer();
    UserConsentManager::Log("Waiting for CMP consent is done.");
    UserConsentManager::Log(Format("CMP consents received {0}", answers.size()));
    if (auto& status = _context.CmpReadyStatus)
        status->Consents.insert(status->Consents.end(), answers.begin(), answers.end());
    _context.SetCmpAnswered();
}

Task<> CmpStep::DoStep() {
    constexpr float kPatience = 20, kSpentWhenOffline = 15;
    auto isOver = [this] { return _context.CmpReadyStatus || _context.CmpInitializationError; };
    float waited = 0;
    if (!isOver() && _network.Reach() == Reachability::None) {
        UserConsentManager::Log("The internet is not reachable.");
        waited = kSpentWhenOffline;
    }
    while (!isOver() && waited <= kPatience) {
        co_await NextFrame();
        waited += FrameLoop::Current().Clock().UnscaledDelta;
    }
    if (!_context.CmpReadyStatus) {
        UserConsentManager::Log(_context.CmpInitializationError ? "The SDK has failed, skip the step."
                                                                : "The SDK isn't ready in time, skip the step.");
        co_return;
    }

    const CmpReadyStatus& status = *_context.CmpReadyStatus;
    UserConsentManager::Log(Format("Waiting for init is complete. Should collect consent {0} geo is {1}",
                                   status.ShouldCollectConsent, status.HasGeolocationRules));
    if (status.ShouldCollectConsent) {
        co_await _banner.DoStep();
    } else {
        UserConsentManager::Log(
            Format("No consent needs collecting in the region \"{0}\", skip the step.", status.RegionCode));
    }
}

}  // namespace game
