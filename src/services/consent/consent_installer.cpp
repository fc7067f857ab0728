#include "services/consent/consent_installer.h"

#include "engine/container/container.h"
#include "services/consent/i_consent_service.h"

namespace game {

void InstallConsent(engine::Container& container) { container.Bind<NoConsentNeeded>().As<IConsentService>(); }

}  // namespace game
