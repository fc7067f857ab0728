#pragma once

#include "engine/binding/bound.h"
#include "engine/resources/settings.h"
#include "engine/scene/component.h"
#include "ui/icons/icon_settings.h"

namespace game {

class EntityIconView;

// Scales an icon by the item's place in a row, from 0 to 1.
class RowIconScaler : public engine::Component {
public:
    float RelativeScale() const { return _relativeScale; }
    void SetRelativeScale(float relativeScale);

    BOUND(RelativeScale)
    RECORD_FROM(engine::Component, RowIconScaler, iconView, scaleSettings)

private:
    engine::Ref<EntityIconView> iconView;
    engine::SettingsRef<RowIconSettings> scaleSettings;
    float _relativeScale = 1;
};

}  // namespace game
