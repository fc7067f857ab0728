#include "offers/processors/offer_kinds.h"

#include <algorithm>
#include <typeinfo>

#include "engine/container/container.h"
#include "offers/piggy_bank/piggy_bank_offer_processor.h"
#include "offers/processors/base_offer_processor.h"
#include "offers/processors/chain_offer_processor.h"
#include "offers/processors/double_offer_processor.h"
#include "offers/processors/offer_energy_generator_processor.h"
#include "offers/processors/standard_offer_processor.h"
#include "save/sections/offers_data.h"

namespace game {

using namespace engine;

namespace {

struct OfferKind {
    OfferType Type;
    const std::type_info* Record;
    std::unique_ptr<BaseOfferProcessor> (*Make)(Container&, const OfferCommonConfig&);
};

template <class T>
std::unique_ptr<BaseOfferProcessor> MakeProcessor(Container& container, const OfferCommonConfig& config) {
    const auto* own = dynamic_cast<const typename T::OwnConfig*>(&config);
    return own ? container.Build<T>(*own) : nullptr;
}

template <class T>
constexpr OfferKind KindOf(OfferType type) {
    return {type, &typeid(typename T::OwnData), MakeProcessor<T>};
}

constexpr OfferKind kOfferKinds[] = {
    KindOf<StandardOfferProcessor>(OfferType::Standard),
    KindOf<ChooseOfferProcessor>(OfferType::Choose),
    KindOf<ChainOfferProcessor>(OfferType::Chain),
    KindOf<PiggyBankOfferProcessor>(OfferType::PiggyBank),
    KindOf<DoubleOfferProcessor>(OfferType::Double),
    KindOf<OfferEnergyGeneratorProcessor>(OfferType::EnergyGenerator),
};

}  // namespace

std::unique_ptr<BaseOfferProcessor> MakeOfferProcessor(Container& container, const OfferCommonConfig& config) {
    const OfferKind* kind = std::ranges::find(kOfferKinds, config.Type, &OfferKind::Type);
    return kind == std::end(kOfferKinds) ? nullptr : kind->Make(container, config);
}

bool IsRecordOf(OfferType type, const BaseOfferData& record) {
    const OfferKind* kind = std::ranges::find(kOfferKinds, type, &OfferKind::Type);
    return kind != std::end(kOfferKinds) && *kind->Record == typeid(record);
}

}  // namespace game
