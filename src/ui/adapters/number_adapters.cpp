#include "engine/binding/adapter.h"
#include "engine/records/define.h"
#include "engine/strings/strings.h"
#include "ui/adapters/short_string.h"
#include "ui/localization/localization_manager.h"

namespace game {

using namespace engine;

class BigIntToShortStringAdapter final : public AdapterWith<ShortStringAdapterOptions> {
    BoundValue Convert(const BoundValue& value) const override {
        return ConvertToShortString(value.As<BigInteger>(), Options.get());
    }
};

class IntToShortStringAdapter final : public AdapterWith<ShortStringAdapterOptions> {
    BoundValue Convert(const BoundValue& value) const override {
        return ConvertToShortString(value.As<int>(), Options.get());
    }
};

class IntToFloatAdapter final : public Adapter {
    BoundValue Convert(const BoundValue& value) const override { return value.As<float>(); }
};

// "27.3%" as the language of this moment writes it.
class LocalDecimalPoint final : public Adapter {
    Event<>* Changed() const override { return &LocalizationManager::Instance().OnLocaleChanged; }
    BoundValue Convert(const BoundValue& value) const override {
        return Replaced(value.As<std::string>(), ".",
                        LocalizationManager::Instance().Converter().GetStringOr("decimal_point", "."));
    }
};

}  // namespace game

DEFINE_ADAPTER(game::BigIntToShortStringAdapter)
DEFINE_ADAPTER(game::IntToShortStringAdapter)
DEFINE_ADAPTER(game::IntToFloatAdapter)
DEFINE_ADAPTER(game::LocalDecimalPoint)
