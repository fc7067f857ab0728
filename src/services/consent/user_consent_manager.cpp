#include "services/consent/user_consent_manager.h"

#include <algorithm>
#include <optional>

#include "engine/container/container.h"
#include "engine/strings/format.h"
#include "services/consent/consent_steps.h"
#include "services/consent/i_gdpr_question.h"
#include "services/consent/user_consent_context.h"

namespace game {

using namespace engine;

Task<> UserConsentManager::StartFlow() {
    auto lacks = [this](ConsentStepKind kind) { return std::ranges::count(_settings.steps, kind) == 0; };
    if (lacks(ConsentStepKind::GdprStep) || lacks(ConsentStepKind::CmpStep))
        LogError("GdprStep and CmpStep are both necessary among the steps of UserConsentSettings");

    co_await Do(_settings.initStep);
    for (ConsentStepKind kind : _settings.steps) {
        if (!StepOf(kind).IsStepReadyToDo()) continue;
        Log(ToText(kind));
        co_await Do(kind);
    }
    Log("The flow has finished.");
}

Task<> UserConsentManager::Do(ConsentStepKind kind) {
    try {
        co_await StepOf(kind).DoStep();
    } catch (const TaskCancelled&) {
        throw;
    } catch (const std::exception& failure) {
        LogError(Format("{0} has failed: {1}", kind, failure.what()));
    }
}

BaseStep& UserConsentManager::StepOf(ConsentStepKind kind) const {
    switch (kind) {
        case ConsentStepKind::InitStep: return _container.Resolve<InitStep>();
        case ConsentStepKind::GdprStep: return _container.Resolve<GdprStep>();
        case ConsentStepKind::CmpStep: return _container.Resolve<CmpStep>();
        case ConsentStepKind::SettingsCmpStep: return _container.Resolve<SettingsCmpStep>();
        default: return _container.Resolve<AttStep>();
    }
}

Task<> UserConsentManager::ShowGdprWindow(bool fromSettings, std::string languageCode) {
    std::optional<bool> agrees = co_await _question.Ask(fromSettings, std::move(languageCode));
    if (agrees) _context.SetGdprConsent(*agrees);
}

bool UserConsentManager::NeedShowCmpButton() const { return _context.ListsServices() && _context.WasCmpAnswered(); }

bool UserConsentManager::GdprConsent() const { return _context.GdprConsent(); }

void UserConsentManager::Log(std::string_view message) { engine::LogInfo(Format("[UserConsent] {0}", message)); }

void UserConsentManager::LogWarning(std::string_view message) {
    engine::LogWarning(Format("[UserConsent] {0}", message));
}

void UserConsentManager::LogError(std::string_view message) { engine::LogError(Format("[UserConsent] {0}", message)); }

}  // namespace game
