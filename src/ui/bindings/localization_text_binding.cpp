/*
 * Builds a translated text from a key and the values of some properties. Connect subscribes to the
 * language and to each property, and both kinds of change lead through UpdateLocalization to
 * Refresh, which reads all the properties again and writes the Label. If that fails, the binding
 * logs the details and disconnects itself.
 */
#include "ui/bindings/localization_text_binding.h"

#include "engine/binding/binding_check.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/strings.h"
#include "engine/ui/widgets/label.h"
#include "ui/bindings/needed.h"
#include "ui/localization/localization_manager.h"

DEFINE_COMPONENT(game::LocalizationTextBinding)

namespace game {

using namespace engine;

void LocalizationTextBinding::Check(BindingCheck& check) const {
    Needed<Label>(*this);
    for (const BindingPath& path : ViewModelProperties) check.Readable(path);
}

void LocalizationTextBinding::Connect() {
    _locale.Start(*this, [this] { UpdateLocalization(); });
    Needed<Label>(*this);
    for (const BindingPath& path : ViewModelProperties) {
        Watch(_properties.emplace_back(Owner(), path), [this] { UpdateLocalization(); });
    }
    // Refresh uses the same index for both lists, so each property needs its slot before the first
    // update.
    _localized.assign(_properties.size(), {});
    // Until here UpdateLocalization returns at once, as anyone may call it before the properties
    // are in place.
    _isConnected = true;
    UpdateLocalization();
}

void LocalizationTextBinding::Disconnect() {
    _isConnected = false;
    _locale.Stop();
    MemberBinding::Disconnect();
}

void LocalizationTextBinding::UpdateLocalization() {
    if (!_isConnected) return;
    try {
        Refresh();
    } catch (...) {
        std::vector<std::string> arguments;
        // A value that has no text form is logged as "?", so that writing the log can't fail on
        // it.
        for (const BoundValue& value : _localized) arguments.push_back(value.HasText() ? value.As<std::string>() : "?");
        LogWarning(Format("LocalizationException Locale={0} Key={1} Args='{2}'",
                          LocalizationManager::Instance().Locale(), LocalizationKey, Join(arguments, ",")));
        LogException(std::current_exception(), Owner().Name);
        // After a failure the binding stops listening, so a broken text is logged once and not at
        // each further change.
        Disconnect();
    }
}

void LocalizationTextBinding::Refresh() {
    const ILocale& locale = LocalizationManager::Instance().Converter();
    std::vector<FormatArgument> arguments;
    for (size_t i = 0; i < _properties.size(); ++i) {
        BoundValue& shown = _localized[i];
        // A property without a value keeps the one shown last.
        if (BoundValue value = _properties[i].Read(); !value.IsNone()) shown = std::move(value);
        if (shown.IsText()) shown = locale.GetString(shown.As<std::string>());
        arguments.push_back(shown.ToArgument());
    }
    // The arguments stand in the order of ViewModelProperties.
    Needed<Label>(*this).Text = locale.GetStringWith(LocalizationKey, arguments);
}

void LocalizationTextBinding::Report(const std::exception_ptr& failure, std::string_view) const {
    LogException(failure, Owner().Name);
    LogError(Format("Localization binding error on '{0}': {1}", Owner().Name, DescribeException(failure)));
}

}  // namespace game
