#pragma once

// A kind of action is a struct in the source file of its theme, in the namespace game::tutorial. It needs no header,
// no constructor and no list: its last line names it, labels it and says which members are authored.
//
//     struct SetClickPositionsAction : TutorialAction {
//         std::vector<Vector2Int> positions;
//         void OnStart() override {
//             Get<IClickLimiter>().SetAllowedPositions(positions);
//             Finish();
//         }
//         ACTION(SetClickPositionsAction, "Map/Set click positions", positions)
//     };
//
// Include this in source files only.

#include "engine/log/log.h"
#include "engine/math/vector_text.h"
#include "engine/records/define.h"
#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "tutorial/actions/extended_tutorial_action.h"

// Finishes in the pass in which it starts.
#define ACTION(Type, label, ...) GAME_ACTION_KIND(Type, label, AtOnce, __VA_ARGS__)
// For an action that may take any time.
#define WAITING_ACTION(Type, label, ...) GAME_ACTION_KIND(Type, label, Waits, __VA_ARGS__)
// May fail.
#define DECIDING_ACTION(Type, label, ...) GAME_ACTION_KIND(Type, label, Decides, __VA_ARGS__)
// In the base of several kinds: the authored members that they share.
#define SHARED_FIELDS(...) \
    ActionFields SharedFields() override { return NamedFields(#__VA_ARGS__, {__VA_ARGS__}); }

#define GAME_ACTION_KIND(Type, label, end, ...)                                            \
    ActionFields OwnFields() override { return NamedFields(#__VA_ARGS__, {__VA_ARGS__}); } \
    static TutorialAction* Create() { return new Type; }                                   \
    static inline const ActionKind kKind{#Type, label, ActionEnd::end, &Create};
