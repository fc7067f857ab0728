#pragma once

#include <string>

#include "engine/binding/property.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Object;
}

namespace game {

class IAssetsFactory;
struct DecorationConfig;

// Shows the chosen look in large size: a picture, or a skeleton that greets the player and then idles.
class PreviewPanelAnimator final : public ViewModelBehaviour {
public:
    engine::Property<bool> HasAdvancedPreview{this};
    engine::Property<std::string> PreviewIconPath{this};

    void Construct(IAssetsFactory& assets) { _assets = &assets; }
    engine::Task<> SetDecoration(const DecorationConfig* decoration, bool withReaction);

    BOUND(HasAdvancedPreview, PreviewIconPath)
    RECORD_FROM(ViewModelBehaviour, PreviewPanelAnimator, _contentParent)

private:
    engine::Ref<engine::Object> _contentParent;

    IAssetsFactory* _assets = nullptr;
    engine::Ref<engine::Object> _current;
    int _loadsBegun = 0;
};

}  // namespace game
