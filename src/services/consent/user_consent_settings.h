#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/records/describe.h"
#include "engine/scene/template.h"
#include "services/consent/consent_steps.h"

namespace game {

enum class ConsentStepKind { InitStep, GdprStep, CmpStep, SettingsCmpStep, AttStep, PrewarmedAttStep };
ENUM_NAMES(ConsentStepKind, InitStep, GdprStep, CmpStep, SettingsCmpStep, AttStep, PrewarmedAttStep)

struct UserConsentSettings {
    std::string cmpSettingsId;
    std::string termsLink, privacyLink;
    std::string termsLinkIos, privacyLinkIos;
    std::string companyName;
    std::string companyLogo;
    engine::TemplateRef gdprWindow;
    ConsentStepKind initStep = ConsentStepKind::InitStep;
    ConsentStepKind settingsCmpStep = ConsentStepKind::SettingsCmpStep;
    std::vector<ConsentStepKind> steps;

    RECORD(UserConsentSettings, cmpSettingsId, termsLink, privacyLink, termsLinkIos, privacyLinkIos, companyName,
           companyLogo, gdprWindow, initStep, settingsCmpStep, steps)
};

// The question is asked before the game's texts are loaded, so it has its own texts.
struct UserConsentLocalization {
    struct Texts {
        std::string Code;    // for example "de-DE"
        std::string Locale;  // the game's key for the language, for example "DE"
        std::string Header, Description, Terms, Privacy, Accept, Decline;

        RECORD(Texts, Code, Locale, Header, Description, Terms, Privacy, Accept, Decline)
    };

    std::vector<Texts> Languages;

    // Finds the texts by code or by key. For an unknown language it returns those of "en-US".
    const Texts& For(std::string_view language) const;

    RECORD(UserConsentLocalization, Languages)
};

}  // namespace game
