#pragma once

#include <memory>
#include <string_view>

#include "features/progression/quests/quest.h"
#include "tests/support/game/registered.h"

namespace game {

struct QuestKind {
    std::string_view Name;  // what QuestConfig::Class says
    std::shared_ptr<Quest> (*Create)(QuestContext& context);
};

// Below a class from Quest: configs can name it from now on.
#define QUEST_KIND(Type)                                                                     \
    REGISTER_FUNCTION(QuestKind, std::shared_ptr<Quest>, (QuestContext & context), #Type) { \
        return std::make_shared<Type>(context);                                              \
    }

// Null for an unknown name.
const QuestKind* FindQuestKind(std::string_view name);

}  // namespace game
