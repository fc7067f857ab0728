#include "engine/binding/adapter.h"
#include "engine/records/define.h"
#include "ui/adapters/short_string.h"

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

}  // namespace game

DEFINE_ADAPTER(game::BigIntToShortStringAdapter)
DEFINE_ADAPTER(game::IntToShortStringAdapter)
DEFINE_ADAPTER(game::IntToFloatAdapter)
