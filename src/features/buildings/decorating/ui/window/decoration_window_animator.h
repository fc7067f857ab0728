#pragma once

#include <optional>
#include <vector>

#include "engine/records/describe.h"
#include "engine/scene/component.h"
#include "engine/scene/object.h"
#include "engine/scene/ref.h"
#include "save/config/world/player_configs.h"

namespace engine {
class Animator;
}

namespace game {

// Shows the objects that belong to the open tab, and animates them when the tab changes.
class DecorationWindowAnimator final : public engine::Component {
public:
    struct TaggedObject {
        DecorationTag Tag{};
        engine::Ref<engine::Object> Object;

        RECORD(TaggedObject, Tag, Object)
    };

    void Init(DecorationTag tag);
    void OnSelect();
    void OnClose();

    RECORD_FROM(engine::Component, DecorationWindowAnimator, _animator, _objects)

private:
    engine::Ref<engine::Animator> _animator;
    std::vector<TaggedObject> _objects;  // an object may be in the list several times, with different tags

    std::optional<DecorationTag> _shownTag;
};

}  // namespace game
