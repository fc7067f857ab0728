/*
 * Adapters that turn bound numbers, or texts holding numbers, into what a label shows. The short
 * forms get their text from ConvertToShortString and then pass it through WithLocalPoint, which
 * needs "." as the decimal point in its input.
 */
#include "engine/binding/adapter.h"
#include "engine/records/define.h"
#include "engine/strings/strings.h"
#include "engine/strings/text_key.h"
#include "ui/adapters/short_string.h"
#include "ui/localization/localization_manager.h"

namespace game {

using namespace engine;

// "27.3" with the decimal point of the player's present language.
std::string WithLocalPoint(std::string_view number) {
    // A language without a "decimal_point" text keeps the point. Where that text is a comma,
    // "27.3" becomes "27,3".
    return Replaced(number, ".", LocalizationManager::Instance().Converter().GetStringOr("decimal_point"_text, "."));
}

template <class Number>
class ShortNumberAdapter : public AdapterWith<ShortStringAdapterOptions> {
    // Convert reads the present language, so its result also goes out of date when the locale
    // changes, not just when the value does.
    Event<>* Changed() const override { return &LocalizationManager::Instance().OnLocaleChanged; }
    BoundValue Convert(const BoundValue& value) const override {
        // The options may be missing; the null pointer then makes ConvertToShortString write the
        // number in full.
        return WithLocalPoint(ConvertToShortString(value.As<Number>(), Options.get()));
    }
};

class BigIntToShortStringAdapter final : public ShortNumberAdapter<BigInteger> {};
class IntToShortStringAdapter final : public ShortNumberAdapter<int> {};

class IntToFloatAdapter final : public Adapter {
    BoundValue Convert(const BoundValue& value) const override { return value.As<float>(); }
};

class LocalDecimalPoint final : public Adapter {
    Event<>* Changed() const override { return &LocalizationManager::Instance().OnLocaleChanged; }
    BoundValue Convert(const BoundValue& value) const override { return WithLocalPoint(value.As<std::string>()); }
};

// Writes "x3" as "×3".
class TimesSign final : public Adapter {
    BoundValue Convert(const BoundValue& value) const override { return Replaced(value.As<std::string>(), "x", "×"); }
};

}  // namespace game

DEFINE_ADAPTER(game::TimesSign)
DEFINE_ADAPTER(game::BigIntToShortStringAdapter)
DEFINE_ADAPTER(game::IntToShortStringAdapter)
DEFINE_ADAPTER(game::IntToFloatAdapter)
DEFINE_ADAPTER(game::LocalDecimalPoint)
