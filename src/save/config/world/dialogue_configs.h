/*
 * Describes dialogues as data: one record lists the ids of its lines, and each line is a record of
 * its own with the characters shown, the text and the speaker. Lines are reached by looking up
 * their ids, not held inside the dialogue.
 */
#pragma once

#include <string>
#include <vector>

#include "save/config/entity_with_id.h"

// Dialogues, line by line.
namespace game {

struct DialogueConfig : EntityWithId {
    std::vector<std::string> Replicas;  // DialogueReplicaConfig ids
    RECORD_FROM(EntityWithId, DialogueConfig, Replicas)
};

enum class SpeakerSide {
    None = 0,
    Left = 1,
    Right = 2,
};
ENUM_NAMES(SpeakerSide, None, Left, Right)

enum class DialogueActiveCharacterPosition {
    // Left is 2 here but 1 in SpeakerSide, and Right is 3 but 2 there, so the two can't be cast
    // into each other. Values 1 to 4 follow the order of the four character fields in
    // DialogueReplicaConfig.
    None = 0,
    AdditionalLeft = 1,
    Left = 2,
    Right = 3,
    AdditionalRight = 4,
};
ENUM_NAMES(DialogueActiveCharacterPosition, None, AdditionalLeft, Left, Right, AdditionalRight)

struct DialogueReplicaConfig : EntityWithId {
    std::string AdditionalLeftCharacter;
    std::string LeftCharacter;
    std::string RightCharacter;
    std::string AdditionalRightCharacter;
    std::vector<std::string> Text;
    std::string SpeakerName;
    // The type is qualified because the field's own name hides it inside the struct.
    game::SpeakerSide SpeakerSide{};
    DialogueActiveCharacterPosition ActiveCharacter{};
    RECORD_FROM(EntityWithId, DialogueReplicaConfig, AdditionalLeftCharacter, LeftCharacter, RightCharacter,
                AdditionalRightCharacter, Text, SpeakerName, SpeakerSide, ActiveCharacter)
};

struct DialogueSkinConfig : EntityWithId {
    std::string DecorationId;
    std::vector<std::string> DataIds;
    std::string SkinId;
    RECORD_FROM(EntityWithId, DialogueSkinConfig, DecorationId, DataIds, SkinId)
};

}  // namespace game
