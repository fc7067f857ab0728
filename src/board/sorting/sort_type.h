#pragma once

#include <string_view>

#include "engine/records/describe.h"
#include "save/constants.h"

namespace game {

enum class SortType { Small, Big };
ENUM_NAMES(SortType, Small, Big)

// The currency that pays for this kind of sort.
constexpr std::string_view GetCurrencyIdBySortType(SortType type) {
    return type == SortType::Big ? Constants::kBigSortAuxiliaryToolKey : Constants::kSmallSortAuxiliaryToolKey;
}

}  // namespace game
