#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/records/text_form.h"
#include "tutorial/assets/tutorial_triggers.h"

namespace game {

class TutorialAction;

enum class TransitionType {
    Default,       // follows when the source finishes
    Precondition,  // runs beside the source
    Fail,          // follows when the source fails
};

struct TutorialTransition {
    game::TransitionType TransitionType = game::TransitionType::Default;
    std::string OutputGUID;  // the step at which the link starts
    std::string InputGUID;
};

// A tutorial as it was read from its file; content/tutorials/README.md explains the format. Its actions are only
// models: each step runs a copy.
class TutorialInfo {
public:
    using Actions = std::vector<std::shared_ptr<TutorialAction>>;

    // Reads content/tutorials/<id>.xml. Throws a TemplateError with file and line.
    static std::shared_ptr<const TutorialInfo> Load(std::string_view id);

    std::string ID;
    Actions TutorialActions;
    Actions TutorialPreconditions;  // run from the start or resume, beside the linked steps
    std::vector<TutorialTransition> Transitions;
    TutorialAction* StartingAction = nullptr;
    bool AlwaysEnabled = false;      // starts even where the map's tutorials are switched off
    bool CompleteOnRestart = false;  // counts as finished instead of being resumed
    std::vector<std::shared_ptr<ITutorialTrigger>> Triggers;

    // The first of that class, or null.
    template <class T>
    const T* Trigger() const {
        for (const auto& trigger : Triggers) {
            if (auto* found = dynamic_cast<const T*>(trigger.get())) return found;
        }
        return nullptr;
    }
};

// For settings that name a tutorial by its id.
struct TutorialRef {
    std::shared_ptr<const TutorialInfo> Info;
};

}  // namespace game

template <>
struct engine::TextForm<game::TutorialRef> {
    static std::string Write(const game::TutorialRef& ref) { return ref.Info->ID; }
    static bool Read(game::TutorialRef& ref, std::string_view id) {
        ref.Info = game::TutorialInfo::Load(id);
        return true;
    }
};
