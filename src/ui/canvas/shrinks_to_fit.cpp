#include "engine/scene/define_component.h"
#include "engine/ui/layout/frame.h"

namespace game {

using namespace engine;

// Shrinks a column that has grown too long, towards its pivot, so that the rest of its parent's height stays free.
class ShrinksToFit : public Component, public IUpdated {
public:
    void OnUpdate() override {
        float room = Frame::Of(*Owner().Parent()).LastArea().Height - _freeHeight;
        float height = Frame::Of(Owner()).LastArea().Height;
        float scale = height > room && room > 0 ? room / height : 1;
        if (scale != Owner().LocalScale().X) Owner().SetLocalScale({scale, scale, 1});
    }

    RECORD_FROM(Component, ShrinksToFit, _freeHeight)

private:
    float _freeHeight = 0;
};

}  // namespace game

DEFINE_COMPONENT(game::ShrinksToFit)
