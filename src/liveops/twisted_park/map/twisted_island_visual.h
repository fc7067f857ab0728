#pragma once

#include "framework/disposables/disposable_collection.h"
#include "liveops/twisted_park/map/twisted_island_areas.h"
#include "map/view/level_element_visual.h"

namespace game {

class GameState;
class IEventRouter;
class ITwistedAreaServiceAdapter;
class TwistedIslandAnimator;
class TwistedIslandAreaThickets;
class TwistedIslandBorderController;
class TwistedParkDataProvider;

// The twisted park on the map: the spell over its areas, their thickets, and what the healing animation changes.
class TwistedIslandVisual final : public LevelElementVisual {
public:
    void Construct(GameState& state, TwistedParkDataProvider& data, ITwistedAreaServiceAdapter& park,
                   IEventRouter& events);

    void SetVisual() override;
    void CleanUp() override { _subscriptions.Dispose(); }
    // Each area has its own copy of the healing material. The effect spreads from the position.
    engine::MaterialRef CreateMaterial(engine::Vector3 position, bool isHealed) const;

    // Sorted by index; only areas that have thickets.
    const std::vector<MetaIslandRuntimeAreaData>& AreaVisualData() const { return _areaVisualData; }
    // Null when there is none.
    const MetaIslandRuntimeAreaData* FindArea(int areaIndex) const;
    // Sets how many seconds after an area is healed its borders begin to glow. False when there is no such area.
    bool SetBorderDelay(int areaIndex, float seconds);
    // Lets everything that wasn't healed grow over. Returns how many seconds that takes; 0 when there is nothing to
    // grow.
    float GrowOver();
    const MetaIslandRuntimeAreaData& TreeVisualData() const { return _treeVisualData; }
    TwistedIslandAnimator& Animator() const;
    TwistedIslandBorderController& BorderController() const;

    RECORD_FROM(LevelElementVisual, TwistedIslandVisual, areaElements, treeElement, areasThickets, animator,
                borderController, effectMaterial)

private:
    void SetUpArea(TwistedIslandAreaElement& element);
    void SetUpTree();
    void SetUpThickets(TwistedIslandAreaThickets& thickets);

    std::vector<TwistedIslandAreaElement> areaElements;
    TwistedIslandAreaElement treeElement;
    std::vector<engine::Ref<TwistedIslandAreaThickets>> areasThickets;
    engine::Ref<TwistedIslandAnimator> animator;
    engine::Ref<TwistedIslandBorderController> borderController;
    engine::MaterialRef effectMaterial;

    const GameState* _state = nullptr;
    const TwistedParkDataProvider* _data = nullptr;
    const ITwistedAreaServiceAdapter* _park = nullptr;
    IEventRouter* _events = nullptr;
    DisposableCollection _subscriptions;
    std::vector<MetaIslandRuntimeAreaData> _areaVisualData;
    MetaIslandRuntimeAreaData _treeVisualData;
};

}  // namespace game
