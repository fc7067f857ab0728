#pragma once

#include <optional>
#include <string>

#include "engine/binding/property.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "services/consent/i_gdpr_question.h"
#include "services/consent/user_consent_settings.h"
#include "ui/windows/animated_window_base.h"

namespace engine {
class Container;
}

namespace game {

class Links;

// The window with the question. It doesn't need the game's scene, and can also be shown over the loading screen.
class GdprWindow final : public AnimatedWindowBase {
public:
    engine::Property<std::string> Header{this}, Description{this}, Terms{this}, Privacy{this}, Accept{this},
        Decline{this};
    engine::Property<std::string> Logo{this};
    engine::Property<bool> HasTerms{this}, HasPrivacy{this}, CanClose{this};

    void Construct(const UserConsentSettings& settings, Links& links);
    // The task ends when the window closes, which also destroys the window.
    engine::Task<std::optional<bool>> Ask(const UserConsentLocalization::Texts& texts, bool fromSettings);

    void Agree() { Answer(true); }
    void Refuse() { Answer(false); }
    void OpenTerms();
    void OpenPrivacy();

    BOUND(Header, Description, Terms, Privacy, Accept, Decline, Logo, HasTerms, HasPrivacy, CanClose, Agree, Refuse,
          OpenTerms, OpenPrivacy)
    RECORD_FROM(AnimatedWindowBase, GdprWindow)

private:
    void Answer(bool agrees);

    Links* _links = nullptr;
    std::string _termsLink, _privacyLink;
    std::optional<bool> _answer;
};

class GdprQuestion final : public IGdprQuestion {
public:
    GdprQuestion(const UserConsentSettings& settings, engine::Container& container)
        : _settings(settings), _container(container) {}

    engine::Task<std::optional<bool>> Ask(bool fromSettings, std::string languageCode) override;

private:
    const UserConsentSettings& _settings;
    engine::Container& _container;
    engine::Ref<GdprWindow> _window;
};

}  // namespace game
