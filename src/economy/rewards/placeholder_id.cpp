#include "economy/rewards/placeholder_id.h"

#include <stdexcept>

#include "engine/strings/format.h"
#include "engine/strings/strings.h"

using namespace engine;

namespace game {

PlaceholderId PlaceholderId::ForDraw(std::string_view id) {
    auto endsABase = [](size_t at) { return at != std::string_view::npos && at > 0; };
    size_t cut = id.rfind('_');
    if (!endsABase(cut)) return {id, id, "0"};
    if (size_t earlier = id.rfind('_', cut - 1); endsABase(earlier)) cut = earlier;
    return {id, id.substr(0, cut), id.substr(cut + 1)};
}

PlaceholderId PlaceholderId::ForPreview(std::string_view id) {
    size_t last = id.rfind('_');
    if (last == std::string_view::npos) return {id, id, id};
    return {id, id.substr(0, id.find('_')), id.substr(last + 1)};
}

std::string PlaceholderId::Behind(std::string_view prefix) const { return Format("{0}_{1}", prefix, Index); }

int PlaceholderId::Number(size_t piece) const {
    std::vector<std::string> pieces = Split(Whole, '_');
    std::optional<int> number = piece < pieces.size() ? ParseNumber<int>(pieces[piece]) : std::nullopt;
    if (!number)
        throw std::invalid_argument(Format("Piece {0} of the reward \"{1}\" must be a number.", piece + 1, Whole));
    return *number;
}

}  // namespace game
