#pragma once

#include <memory>
#include <string_view>

#include "engine/collections/registered.h"
#include "features/progression/quests/quest.h"

namespace game {

struct QuestKind {
    std::string_view Name;  // the value of QuestConfig::Class
    std::shared_ptr<Quest> (*Create)(QuestContext& context);
};

template <class Kind>
bool RegisterQuestKind(std::string_view name) {
    auto create = [](QuestContext& context) -> QuestPtr { return std::make_shared<Kind>(context); };
    engine::Registered<QuestKind>().push_back({name, create});
    return true;
}

// Put this below a class derived from Quest, and configs can name that class.
#define QUEST_KIND(Kind) [[maybe_unused]] static const bool kIs##Kind##Known = RegisterQuestKind<Kind>(#Kind);

// Null for an unknown name.
const QuestKind* FindQuestKind(std::string_view name);

}  // namespace game
