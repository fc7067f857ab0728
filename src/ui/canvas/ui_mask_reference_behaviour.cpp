/*
 * While masking is on, each late update writes the mask frame's place on the screen into a copy of
 * the graphic's material. Turning the mask off, losing its frame or disabling the component puts
 * the first material back.
 */
#include "engine/scene/define_component.h"
#include "engine/ui/graphic.h"
#include "engine/ui/layout/frame.h"
#include "ui/bindings/needed.h"

namespace game {

using namespace engine;

// Shows the graphic beside it only within another frame, through a copy of the graphic's material.
class UiMaskReferenceBehaviour : public Component, public ILateUpdated {
public:
    bool MaskEnabled = false;
    Ref<Frame> MaskTransform;

    void OnLateUpdate() override {
        if (!MaskEnabled || !MaskTransform) return RemoveMask();
        MaterialRef& material = Needed<Graphic>(*this).Material;
        // Later frames must skip this, or the copy itself would be remembered as the base.
        if (!_baseMaterial) {
            _baseMaterial = material;
            material = (material ? material : MaterialRef("Default")).Copy();
        }
        // The material takes half sizes and the centre: X 100 with width 40 gives 20 and 120.
        Rect mask = MaskTransform->ScreenRect();
        material->SetFloat("_Size_X", mask.Width / 2);
        material->SetFloat("_Size_Y", mask.Height / 2);
        material->SetFloat("_Position_X", mask.X + mask.Width / 2);
        material->SetFloat("_Position_Y", mask.Y + mask.Height / 2);
    }

    RECORD_FROM(Component, UiMaskReferenceBehaviour, MaskEnabled, MaskTransform)

private:
    void OnDisabled() override { RemoveMask(); }

    void RemoveMask() {
        auto* graphic = Owner().Get<Graphic>();
        if (graphic && _baseMaterial) graphic->Material = *_baseMaterial;
        _baseMaterial.reset();
    }

    // An optional, because the graphic's own material may itself be empty and must be restored as
    // such.
    std::optional<MaterialRef> _baseMaterial;  // set while the graphic has the copy
};

}  // namespace game

DEFINE_COMPONENT(game::UiMaskReferenceBehaviour)
