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

// The tiles of one variant, in as many slots as its template has.
class BaseOfferContentPanel : public ViewModelBehaviour {
public:
    void Construct(OfferRewardIconHelper& icons) { _icons = &icons; }
    // Shows the panel. Slots that are left over are hidden.
    void Fill(const OfferConcreteConfig& variant);

    RECORD_FROM(ViewModelBehaviour, BaseOfferContentPanel, items)

protected:
    virtual void Clear() {}
    // A tile for what finds no slot, or null.
    virtual OfferContentItem* OnNotEnoughItems(const std::string& iconPath);

private:
    std::vector<engine::Ref<OfferContentItem>> items;
    OfferRewardIconHelper* _icons = nullptr;
};

class DefaultOfferContentPanel final : public BaseOfferContentPanel {
    RECORD_FROM(BaseOfferContentPanel, DefaultOfferContentPanel)
};

// Makes further tiles as they are needed.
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

// Hides all but the variant's own, and fills that. False when it has none.
bool ShowOnPlacement(const OfferPlacements& placements, const OfferConcreteConfig& variant);

}  // namespace game
