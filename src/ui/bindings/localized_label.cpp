/*
 * Writes the translation of a fixed key into the Label on the same object, once on creation and
 * again after each change of the language.
 */
#include "ui/bindings/localized_label.h"

#include "engine/scene/define_component.h"
#include "engine/ui/widgets/label.h"
#include "ui/bindings/needed.h"
#include "ui/localization/localization_manager.h"

DEFINE_COMPONENT(game::LocalizedLabel)

namespace game {

void LocalizedLabel::OnCreated() {
    Needed<engine::Label>(*this);
    _locale.Start(*this, [this] { UpdateLocalization(); });
    UpdateLocalization();
}

void LocalizedLabel::UpdateLocalization() {
    std::string& text = Needed<engine::Label>(*this).Text;
    // The text already in the Label is handed over as the fallback for the key.
    text = LocalizationManager::Instance().Converter().GetStringOr(LocalizationKey, text);
}

}  // namespace game
