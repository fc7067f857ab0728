#include "services/consent/consent_installer.h"

#include "engine/container/container.h"
#include "engine/host/bind.h"
#include "services/consent/consent_service.h"
#include "services/consent/consent_steps.h"
#include "services/consent/i_consent_service.h"
#include "services/consent/i_gdpr_question.h"
#include "services/consent/ui/gdpr_window.h"
#include "services/consent/user_consent_context.h"
#include "services/consent/user_consent_manager.h"
#include "services/consent/user_consent_settings.h"

namespace game {

using namespace engine;

void InstallConsent(Container& container) {
    BindSettings<UserConsentSettings>(container);
    BindSettings<UserConsentLocalization>(container);
    container.Bind<UserConsentContext>();
    container.Bind<InitStep>();
    container.Bind<GdprStep>();
    container.Bind<CmpStep>();
    container.Bind<SettingsCmpStep>();
    container.Bind<AttStep>();
    container.Bind<GdprQuestion>().As<IGdprQuestion>();
    container.Bind<UserConsentManager>();
    container.Bind<ConsentService>().As<IConsentService>();
}

}  // namespace game
