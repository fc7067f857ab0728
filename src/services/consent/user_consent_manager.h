#pragma once

#include <string>
#include <string_view>

#include "engine/log/log.h"
#include "engine/tasks/task.h"
#include "services/consent/user_consent_settings.h"

namespace engine {
class Container;
}

namespace game {

class BaseStep;
class IGdprQuestion;
class UserConsentContext;

// Runs the steps that the settings list, and stores the answers.
class UserConsentManager {
public:
    UserConsentManager(const UserConsentSettings& settings, UserConsentContext& context, IGdprQuestion& question,
                       engine::Container& container)
        : _settings(settings), _context(context), _question(question), _container(container) {}

    // The task always ends: if a step fails, that is logged, and the next one runs.
    engine::Task<> StartFlow();
    engine::Task<> ShowCmpFromSettings() { return Do(_settings.settingsCmpStep); }
    engine::Task<> ShowGdprWindow(bool fromSettings, std::string languageCode);

    bool NeedShowCmpButton() const;
    bool GdprConsent() const;

    static void Log(std::string_view message);
    static void LogWarning(std::string_view message);
    static void LogError(std::string_view message);

private:
    BaseStep& StepOf(ConsentStepKind kind) const;
    engine::Task<> Do(ConsentStepKind kind);

    const UserConsentSettings& _settings;
    UserConsentContext& _context;
    IGdprQuestion& _question;
    engine::Container& _container;
};

}  // namespace game
