#include "step_kinds.h"

#include <algorithm>

#include "engine/strings/strings.h"
#include "tutorial/actions/tutorial_action.h"
#include "tutorial/assets/tutorial_graph.h"

namespace game {

using namespace engine;

namespace {

// Whether a bool is true, or a text or list isn't empty.
bool IsSet(TutorialAction& action, std::string_view name) {
    const ActionFields fields = action.Fields();
    const ActionField& field = *std::ranges::find(fields, name, &ActionField::Name);
    if (field.Type->Kind == ValueKind::List) return static_cast<const ListType*>(field.Type)->Size(field.Value) > 0;
    if (field.Type->Kind == ValueKind::Text) return !static_cast<const std::string*>(field.Value)->empty();
    return *static_cast<const bool*>(field.Value);
}

}  // namespace

bool IsOneOf(const TutorialStep& step, std::string_view kinds) {
    return std::ranges::any_of(Split(kinds, ',', EmptyPieces::Drop), [&step](const std::string& pattern) {
        const std::vector<std::string> words = Split(pattern, ' ', EmptyPieces::Drop);
        if (words[0] != step.Action->Kind->Name) return false;
        if (words.size() == 1) return true;
        const bool isNegated = words[1].starts_with('!');
        return IsSet(*step.Action, words[1].substr(isNegated)) != isNegated;
    });
}

}  // namespace game
