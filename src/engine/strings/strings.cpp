/*
 * Cuts and rewrites texts byte by byte; Trimmed returns a view into the given text, so its result
 * is valid only as long as that text.
 */
#include "engine/strings/strings.h"

#include <algorithm>

namespace engine {

std::string_view Trimmed(std::string_view text) {
    size_t first = text.find_first_not_of(" \t\r\n");
    if (first == std::string_view::npos) return {};
    return text.substr(first, text.find_last_not_of(" \t\r\n") - first + 1);
}

std::vector<std::string> Split(std::string_view text, char separator, EmptyPieces empty) {
    std::vector<std::string> pieces;
    // The bound includes the size, so a separator at the end yields a last empty piece: "a;" gives
    // "a", then "" with start at 2.
    for (size_t start = 0; start <= text.size();) {
        size_t end = std::min(text.find(separator, start), text.size());
        if (end > start || empty == EmptyPieces::Keep) pieces.emplace_back(text.substr(start, end - start));
        start = end + 1;
    }
    return pieces;
}

std::string Replaced(std::string_view text, std::string_view part, std::string_view by) {
    std::string replaced;
    // An empty part would match forever, hence the check. The search goes on behind each match, so
    // inserted text is never replaced again.
    for (size_t at; !part.empty() && (at = text.find(part)) != std::string_view::npos;) {
        replaced.append(text.substr(0, at)).append(by);
        text.remove_prefix(at + part.size());
    }
    return replaced.append(text);
}

std::string Lowered(std::string_view text) {
    std::string lowered(text);
    for (char& letter : lowered) {
        if (letter >= 'A' && letter <= 'Z') letter += 'a' - 'A';
    }
    return lowered;
}

}  // namespace engine
