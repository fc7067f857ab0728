#pragma once

#include <string>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "engine/scene/template.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Container;
class Object;
}  // namespace engine

namespace game {

class OfferContentItem;
class OfferRewardIconHelper;
struct OfferConcreteConfig;

// The tiles for the rewards of one variant, in the slots of the panel's template.
class BaseOfferContentPanel : public ViewModelBehaviour {
public:
    void Construct(OfferRewardIconHelper& icons) { _icons = &icons; }
    // Shows the panel with this variant, and hides the slots that aren't needed.
    void Fill(const OfferConcreteConfig& variant);

    RECORD_FROM(ViewModelBehaviour, BaseOfferContentPanel, items)

protected:
    virtual void Clear() {}
    // Called for a reward that has no slot left. Returns a new tile for it, or null.
    virtual OfferContentItem* OnNotEnoughItems(const std::string& iconPath);

private:
    std::vector<engine::Ref<OfferContentItem>> items;
    OfferRewardIconHelper* _icons = nullptr;
};

class DefaultOfferContentPanel final : public BaseOfferContentPanel {
    RECORD_FROM(BaseOfferContentPanel, DefaultOfferContentPanel)
};

// Creates more tiles when there aren't enough.
class DynamicOfferContentPanel final : public BaseOfferContentPanel {
public:
    void Construct(engine::Container& container) { _container = &container; }

    RECORD_FROM(BaseOfferContentPanel, DynamicOfferContentPanel, _itemsParent, _itemTemplate)

private:
    void Clear() override;
    OfferContentItem* OnNotEnoughItems(const std::string&) override;

    engine::Ref<engine::Object> _itemsParent;
    engine::TemplateRef _itemTemplate;
    engine::Container* _container = nullptr;
    std::vector<engine::Ref<OfferContentItem>> _spawned;
};

// Panels by placement id.
using OfferPlacements = engine::OrderedMap<std::string, engine::Ref<BaseOfferContentPanel>>;

// Shows the panel of the variant's placement, and hides all others. False when there is no such panel.
bool ShowOnPlacement(const OfferPlacements& placements, const OfferConcreteConfig& variant);

}  // namespace game
