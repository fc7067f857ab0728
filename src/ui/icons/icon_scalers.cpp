/*
 * Turns a bound value into a scale and hands it to EntityIconView::SetScale. For the scalers by
 * id, SetID in the base class handles the change and asks the subclass for the number through
 * ScaleOf. RowIconScaler instead blends between two limits. In both cases the value is stored
 * before the checks, so the getter returns it even if no scale could be set.
 */
#include "engine/log/log.h"
#include "engine/math/interpolate.h"
#include "engine/resources/settings.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "ui/icons/entity_icon_view.h"
#include "ui/icons/icon_helper_service.h"
#include "ui/icons/icon_settings.h"
#include "ui/icons/row_icon_scaler.h"

// Different ways to set the scale of an EntityIconView. A template binds their ID or RelativeScale.
namespace game {

using namespace engine;

// Base of the scalers that are driven by an id. A subclass only answers ScaleOf, and nullopt
// leaves the icon's scale as it is.
class IconScalerById : public Component {
public:
    const std::string& ID() const { return _id; }
    void SetID(const std::string& id) {
        // The exchange stores the new id and returns the old one, so an unchanged id ends here. An
        // id whose scale couldn't be set isn't tried again until another id has come between.
        if (std::exchange(_id, id) == id) return;
        if (!iconView) return LogError("Can't apply scale of " + id + " on " + Owner().Name + " - IconView is null");
        if (std::optional<float> scale = ScaleOf(id)) iconView->SetScale(*scale);
    }

    BOUND(ID)
    RECORD_FROM(Component, IconScalerById, iconView)

private:
    virtual std::optional<float> ScaleOf(const std::string& id) const = 0;

    Ref<EntityIconView> iconView;
    std::string _id;
};

class CustomIconScaler : public IconScalerById {
    RECORD_FROM(IconScalerById, CustomIconScaler, settings)

private:
    std::optional<float> ScaleOf(const std::string& id) const override {
        // The first entry with this ID counts, and later duplicates are ignored. The ID must match
        // in full.
        auto entry = std::ranges::find(settings->EntityScales, id, &EntityScaleEntry::ID);
        return entry == settings->EntityScales.end() ? settings->DefaultScale : entry->Scale;
    }

    SettingsRef<CustomIconScaleSettings> settings;
};

// Scales by the item's place in its chain.
class EntityIconScaler : public IconScalerById {
public:
    // Must run before the first ID arrives, or ScaleOf only logs an error and the icon keeps its
    // scale.
    void Construct(IconHelperService& iconHelperService) { _iconHelperService = &iconHelperService; }

    RECORD_FROM(IconScalerById, EntityIconScaler)

private:
    std::optional<float> ScaleOf(const std::string& id) const override {
        if (_iconHelperService) return _iconHelperService->GetScale(id);
        LogError("Object (" + Owner().Name + ") wasn't injected. Can't set entity scale", Owner().Name);
        return std::nullopt;
    }

    IconHelperService* _iconHelperService = nullptr;
};

// Gives every id the same scale. The id still matters as the trigger, because the scale is applied
// only when the id changes.
class ManualIconScaler : public IconScalerById {
    RECORD_FROM(IconScalerById, ManualIconScaler, scale)

private:
    std::optional<float> ScaleOf(const std::string&) const override { return scale; }

    float scale = 1;
};

void RowIconScaler::SetRelativeScale(float relativeScale) {
    _relativeScale = relativeScale;
    const std::string& name = Owner().Name;
    if (!iconView)
        return LogError(Format("Can't apply relative scale of {0} on {1} - IconView is null", relativeScale, name));
    if (!scaleSettings) return LogError("Object (" + name + ") has no scale settings", name);
    // With limits of 0.5 and 1, a relative scale of 0 gives 0.5, and 1 gives 1.
    iconView->SetScale(Lerp(scaleSettings->MinScale, scaleSettings->MaxScale, relativeScale));
}

}  // namespace game

// The base has a pure virtual method and can't be created itself, so only its subclasses are
// defined as components.
DEFINE_RECORD(game::IconScalerById)
DEFINE_COMPONENT(game::CustomIconScaler)
DEFINE_COMPONENT(game::EntityIconScaler)
DEFINE_COMPONENT(game::ManualIconScaler)
DEFINE_COMPONENT(game::RowIconScaler)
