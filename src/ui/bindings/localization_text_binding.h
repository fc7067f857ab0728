#pragma once

#include <vector>

#include "engine/binding/member_binding.h"
#include "ui/bindings/i_localization_behaviour.h"
#include "ui/bindings/locale_watcher.h"

namespace game {

// A text in the player's language, with properties filled in, beside a Label. A property that is a text is taken as a
// key, too. So a binding without a key of its own shows a property translated:
//
//     <LocalizationTextBinding LocalizationKey="booster_energy" ViewModelProperties="EnergyDuration"/>
//     <LocalizationTextBinding ViewModelProperties="ItemName"/>
class LocalizationTextBinding : public engine::MemberBinding, public ILocalizationBehaviour {
public:
    std::vector<engine::BindingPath> ViewModelProperties;

    void UpdateLocalization();
    void Check(engine::BindingCheck& check) const override;

    RECORD_FROM(engine::MemberBinding, LocalizationTextBinding, LocalizationKey, ViewModelProperties)

private:
    void Connect() override;
    void Disconnect() override;
    void Report(const std::exception_ptr& failure, std::string_view property) const override;
    void Refresh();

    bool _isConnected = false;
    std::vector<engine::EndPoint> _properties;
    std::vector<engine::BoundValue> _localized;
    LocaleWatcher _locale;
};

}  // namespace game
