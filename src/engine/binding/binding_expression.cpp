/*
 * Parses one binding attribute into paths and options. A text with a brace anywhere is a pattern
 * and takes no options; otherwise the first piece between commas is the path and the later ones
 * are options. The constructor reports errors by throwing, which TextForm turns into a plain
 * false.
 */
#include "engine/binding/binding_expression.h"

#include "engine/strings/format.h"
#include "engine/strings/strings.h"

namespace engine {
namespace {

// "{Count}/{Target:00}" becomes "{0}/{1:00}".
std::string NumberedPattern(std::string_view text, std::vector<BindingPath>& paths) {
    std::string pattern;
    for (size_t at = 0; at < text.size(); ++at) {
        pattern += text[at];
        if (text[at] != '{') continue;
        if (text.substr(at).starts_with("{{")) {
            pattern += text[++at];
            continue;
        }
        size_t end = text.find_first_of(":}", at);
        if (end == std::string_view::npos) throw BindingError("a brace is never closed");
        // The number is taken before the path is added, so it is the path's index in Paths.
        pattern += std::to_string(paths.size());
        paths.emplace_back(text.substr(at + 1, end - at - 1));
        // Stops just before the ':' or '}', so that the loop copies it and what follows:
        // "{Target:00}" keeps its ":00}".
        at = end - 1;
    }
    return pattern;
}

}  // namespace

BindingExpression::BindingExpression(std::string_view text) : Text(text) {
    if (Contains(text, "{")) {
        Pattern = NumberedPattern(text, Paths);
        if (Paths.size() > kMostPaths) throw BindingError(Format("a binding shows at most {0} values", kMostPaths));
        return;
    }
    std::vector<std::string> pieces = Split(text, ',');
    Paths.emplace_back(pieces[0]);
    for (size_t i = 1; i < pieces.size(); ++i) {
        std::string_view word = Trimmed(pieces[i]);
        if (word == "once") {
            IsOnce = true;
        } else if (word == "overlap") {
            MayOverlap = true;
        } else if (word == "both" || word.starts_with("both|")) {
            IsBothWays = true;
            // Only the first bar is cut off, so the adapter's text may contain more of them.
            if (word != "both") BackAdapter = word.substr(word.find('|') + 1);
        } else if (word.starts_with("errors=")) {
            Errors = BindingPath(word.substr(word.find('=') + 1));
        } else {
            throw BindingError("a binding knows no \"" + std::string(word) + "\"");
        }
    }
}

bool TextForm<SharedExpression>::Read(SharedExpression& shared, std::string_view text) {
    try {
        // An empty text removes a binding of the template from which this one starts.
        shared.Expression = text.empty() ? nullptr : std::make_shared<BindingExpression>(text);
        return true;
    } catch (const BindingError&) {
        // The exception comes before the assignment, so the old expression stays.
        return false;
    }
}

}  // namespace engine
