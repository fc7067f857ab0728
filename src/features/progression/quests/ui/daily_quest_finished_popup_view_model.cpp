#include "features/progression/quests/ui/daily_quest_finished_popup_view_model.h"

#include "engine/animation/clip_events.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "save/config/world/quest_configs.h"
#include "ui/flights/ui_animations_manager.h"

DEFINE_COMPONENT(game::FinishedQuestItemViewModel)
CLIP_EVENTS(game::FinishedQuestItemViewModel, SendParticle)
DEFINE_COMPONENT(game::DailyQuestFinishedPopupViewModel)

namespace game {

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
    AddQuests(quests);
}

void DailyQuestFinishedPopupViewModel::AddQuests(std::span<const QuestConfig* const> quests) {
    _closeTween.Kill();
    for (const QuestConfig* quest : quests) {
        _itemTemplate->CopyAs<FinishedQuestItemViewModel>({.Parent = _itemsRoot.Get()}).Init(*quest, *this);
    }
    _closeTween = engine::After(_selfCloseTime, [this] { Close(); }).BoundTo(*this);
}

void DailyQuestFinishedPopupViewModel::SendParticle(engine::Object& particleSource) {
    _flights->SendFinishedQuest(particleSource);
}

}  // namespace game
