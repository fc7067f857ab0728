#pragma once

#include <span>
#include <string>

#include "engine/events/event.h"
#include "features/buildings/decorating/ui/window/decoration_choose_view_model.h"

namespace game {

class IDecoratingService;
struct DecorationGroup;

// The grid with all groups of a tab. Each group is shown with its chosen look.
class DecorationGroupsViewModel final : public DecorationSlots {
public:
    engine::Event<const std::string&> OnSelected;

    void Construct(IDecoratingService& decorating) { _decorating = &decorating; }
    void UpdateUI(std::span<const DecorationGroup* const> groups);

    RECORD_FROM(DecorationSlots, DecorationGroupsViewModel)

private:
    void OnSlotSelected(const std::string& groupId) override { OnSelected(groupId); }

    IDecoratingService* _decorating = nullptr;
};

}  // namespace game
