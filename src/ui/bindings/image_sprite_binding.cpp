#include "engine/binding/bind.h"
#include "engine/binding/binding_check.h"
#include "engine/binding/member_binding.h"
#include "engine/graphics/graphics.h"
#include "engine/log/log.h"
#include "engine/render/sprite_library.h"
#include "engine/scene/define_component.h"
#include "engine/ui/widgets/image.h"
#include "ui/bindings/needed.h"

namespace game {

using namespace engine;

// Shows the picture at an icon path. Unlike <Bind Sprite="…"/>, it hides its object while the path is empty (unless
// there is a <Bind Active="…"/> beside it), and shows nothing if the picture doesn't exist.
class ImageSpriteBinding : public MemberBinding {
public:
    BindingPath ViewModelPropertyName;
    bool DisableIfTransparent = true;

    void Check(BindingCheck& check) const override {
        Needed<Image>(*this);
        check.Readable(ViewModelPropertyName);
    }

    RECORD_FROM(MemberBinding, ImageSpriteBinding, ViewModelPropertyName, DisableIfTransparent)

private:
    void Connect() override {
        Follow(ViewModelPropertyName, [this](const BoundValue& path) { SetSpritePath(path.As<std::string>()); });
    }

    // The picture is loaded before the frame is drawn, so it never appears late.
    void SetSpritePath(const std::string& path) {
        if (std::exchange(_currentSprite, path) == path) return;
        const SpriteLibrary& sprites = Graphics::Current().Sprites();
        const Sprite* sprite = path.empty() ? nullptr : sprites.TryFind(path);
        Needed<Image>(*this).Sprite = sprite ? sprite : sprites.Transparent();
        if (!sprite && !path.empty()) return LogError("Couldn't load " + path, Owner().Name);
        if (DisableIfTransparent && !IsActiveBound()) Owner().SetActive(sprite != nullptr);
    }

    bool IsActiveBound() const {
        return std::ranges::any_of(Owner().Components(), [](const auto& each) {
            auto* bind = ComponentCast<Bind>(each.get());
            return bind && bind->Binds("Active");
        });
    }

    std::optional<std::string> _currentSprite;
};

}  // namespace game

DEFINE_COMPONENT(game::ImageSpriteBinding)
