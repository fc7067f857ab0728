#pragma once

#include "engine/scene/component.h"
#include "ui/bindings/i_localization_behaviour.h"
#include "ui/bindings/locale_watcher.h"

namespace game {

// A fixed text in the player's language, beside a Label: <LocalizedLabel LocalizationKey="btn_collect"/>
class LocalizedLabel : public engine::Component, public ILocalizationBehaviour {
public:
    void UpdateLocalization();

    RECORD_FROM(engine::Component, LocalizedLabel, LocalizationKey)

private:
    void OnCreated() override;

    LocaleWatcher _locale;
};

}  // namespace game
