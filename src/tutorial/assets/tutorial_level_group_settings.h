/*
 * Holds per-island data as plain records, one list for each kind of element, with a string key as
 * the common handle. A caller asks GetElement for a kind and a key. The kind picks the list at
 * compile time, then the list is scanned for the key. A miss goes through ReportMissing and comes
 * back as null, so callers must be ready for that.
 */
#pragma once

#include <string>
#include <string_view>
#include <tuple>
#include <typeinfo>
#include <vector>

#include "engine/math/vector.h"
#include "engine/records/describe.h"

namespace game {

// GetElement compares Key, so an element kind that goes into its lists needs this base or a member
// like it.
struct TutorialElementData {
    std::string Key;
    RECORD(TutorialElementData, Key)
};

struct SmallDialogueTutorialElement : TutorialElementData {
    std::string DialogueID;
    int DialogueIndex = 0;
    RECORD_FROM(TutorialElementData, SmallDialogueTutorialElement, DialogueID, DialogueIndex)
};

struct QuestDialogueTutorialElement : TutorialElementData {
    std::string DialogueID;
    RECORD_FROM(TutorialElementData, QuestDialogueTutorialElement, DialogueID)
};

struct EntityPositionTutorialElement : TutorialElementData {
    engine::Vector2Int Position;
    RECORD_FROM(TutorialElementData, EntityPositionTutorialElement, Position)
};

struct EntityIDTutorialElement : TutorialElementData {
    std::string EntityID;
    RECORD_FROM(TutorialElementData, EntityIDTutorialElement, EntityID)
};

struct CameraPositionTutorialElement : TutorialElementData {
    engine::Vector3 Position;
    float Zoom = 0;
    RECORD_FROM(TutorialElementData, CameraPositionTutorialElement, Position, Zoom)
};

struct EntityFakeViewTutorialElement : TutorialElementData {
    std::string EntityID;
    engine::Vector2Int InitialPosition;
    engine::Vector2Int TargetPosition;
    RECORD_FROM(TutorialElementData, EntityFakeViewTutorialElement, EntityID, InitialPosition, TargetPosition)
};

struct SpawnPositionsTutorialElement : TutorialElementData {
    std::vector<engine::Vector2Int> Positions;
    RECORD_FROM(TutorialElementData, SpawnPositionsTutorialElement, Positions)
};

// All event islands share their tutorials. The actions of those name keys, and these settings say what each key means
// on one island.
struct TutorialLevelGroupSettings {
    std::string LevelID;
    std::vector<SmallDialogueTutorialElement> SmallDialogues;
    std::vector<QuestDialogueTutorialElement> QuestDialogues;
    std::vector<EntityPositionTutorialElement> EntityPositions;
    std::vector<EntityIDTutorialElement> EntityIDs;
    std::vector<CameraPositionTutorialElement> CameraPositions;
    std::vector<EntityFakeViewTutorialElement> FakeViews;
    std::vector<SpawnPositionsTutorialElement> SpawnPositions;
    RECORD(TutorialLevelGroupSettings, LevelID, SmallDialogues, QuestDialogues, EntityPositions, EntityIDs,
           CameraPositions, FakeViews, SpawnPositions)

    // The first element with that key. If there is none, returns null and logs an error.
    template <class T>
    const T* GetElement(std::string_view key) const {
        // std::get by type compiles only if exactly one list in the tuple holds T. A new kind of
        // element therefore needs its own list, in the record and here. Inside this const method
        // the tied references are const, hence the const vector in the lookup.
        auto lists = std::tie(SmallDialogues, QuestDialogues, EntityPositions, EntityIDs, CameraPositions, FakeViews,
                              SpawnPositions);
        // Keys are separate for each kind: GetElement<EntityIDTutorialElement>("house") looks at
        // EntityIDs alone, even if EntityPositions has a "house" too. The result points into the
        // list, so it is valid only while these settings live and that list isn't changed.
        for (const T& element : std::get<const std::vector<T>&>(lists)) {
            if (element.Key == key) return &element;
        }
        ReportMissing(typeid(T), key);
        return nullptr;
    }

private:
    static void ReportMissing(const std::type_info& type, std::string_view key);
};

}  // namespace game
