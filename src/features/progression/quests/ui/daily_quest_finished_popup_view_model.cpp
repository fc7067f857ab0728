#include "features/progression/quests/ui/daily_quest_finished_popup_view_model.h"

#include "engine/animation/clip_events.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/ui/layout/frame.h"
#include "save/config/world/quest_configs.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/layers/ui_background_service.h"

DEFINE_COMPONENT(game::FinishedQuestItemViewModel)
CLIP_EVENTS(game::FinishedQuestItemViewModel, SendParticle)
DEFINE_COMPONENT(game::DailyQuestFinishedPopupViewModel)

namespace game {

using namespace engine;

void FinishedQuestItemViewModel::Init(const QuestConfig& quest, DailyQuestFinishedPopupViewModel& parentView) {
    _parentView = parentView;
    Icon = quest.IconPath;
    Name = quest.Name;
}

void FinishedQuestItemViewModel::SendParticle() {
    if (_parentView) _parentView->SendParticle(*_particleSource);
}

void DailyQuestFinishedPopupViewModel::Init(std::span<const QuestConfig* const> quests) {
    _itemsRoot->DestroyChildren();
    _isLow = false;
    AddQuests(quests);
}

void DailyQuestFinishedPopupViewModel::AddQuests(std::span<const QuestConfig* const> quests) {
    _closeTween.Kill();
    KeepOffTitles();
    for (const QuestConfig* quest : quests) {
        _itemTemplate->CopyAs<FinishedQuestItemViewModel>({.Parent = _itemsRoot.Get()}).Init(*quest, *this);
    }
    _closeTween = engine::After(_selfCloseTime, [this] { Close(); }).BoundTo(*this);
}

// Over the board it stands below the counters. Over a window, which may open meanwhile, it stands at the lower edge, to
// keep the window's title free, and stays there, since a closing window still shows its title.
void DailyQuestFinishedPopupViewModel::KeepOffTitles() {
    constexpr Vector2 kTop{0.5f, 1}, kBottom{0.5f, 0}, kBelowCounters{0, -250}, kAboveEdge{0, 24};
    _isLow |= _windows->IsShown();
    Frame& frame = Frame::Of(*_itemsRoot);
    frame.Anchor = Anchors::At(_isLow ? kBottom : kTop);
    frame.Offset = _isLow ? kAboveEdge : kBelowCounters;
}

void DailyQuestFinishedPopupViewModel::SendParticle(engine::Object& particleSource) {
    _flights->SendFinishedQuest(particleSource);
}

}  // namespace game
