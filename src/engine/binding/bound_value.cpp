/*
 * Holds a bound value in a variant and converts it to what the receiver asks for. The templates in
 * the header pick the alternative to store, and As calls the To functions here to read it. Kinds
 * without a direct conversion to a number go through their text, which ToArgument produces. A
 * conversion that doesn't fit ends in a BindingError.
 */
#include "engine/binding/bound_value.h"

#include <algorithm>

#include "engine/strings/format.h"
#include "engine/strings/strings.h"

namespace engine {
namespace {

[[noreturn]] void FailWithoutText() { throw BindingError("this value has no text form; give its binding an adapter"); }

}  // namespace

BoundValue::BoundValue() = default;
BoundValue::BoundValue(const BoundValue& other) = default;
BoundValue::BoundValue(BoundValue&& other) noexcept = default;
BoundValue::~BoundValue() = default;

BoundValue& BoundValue::operator=(BoundValue other) {
    // The parameter is already a separate copy, so a value may be assigned from itself.
    _held = std::move(other._held);
    return *this;
}

template <class T>
void BoundValue::Set(T value) {
    _held.emplace<T>(std::move(value));
}
// The header only declares Set and GetIf, so each type used with them needs a line here, or the
// program doesn't link. Strings and references are stored by SetText and Refer instead.
template void BoundValue::Set(bool);
template void BoundValue::Set(int64_t);
template void BoundValue::Set(float);
template void BoundValue::Set(double);
template void BoundValue::Set(EnumValue);
template void BoundValue::Set(TimeSpan);
template void BoundValue::Set(Color);
template void BoundValue::Set(Plain);
template void BoundValue::Set(Other);

template <class T>
const T* BoundValue::GetIf() const {
    return std::get_if<T>(&_held);
}
template const TimeSpan* BoundValue::GetIf() const;
template const Color* BoundValue::GetIf() const;
template const BoundValue::Plain* BoundValue::GetIf() const;
template const BoundValue::Other* BoundValue::GetIf() const;

void BoundValue::SetText(std::string_view text) { _held.emplace<std::string>(text); }

void BoundValue::Refer(const Tracked* target) { _held.emplace<Ref<Tracked>>(const_cast<Tracked*>(target)); }

bool BoundValue::IsNone() const { return std::holds_alternative<std::monostate>(_held); }

bool BoundValue::IsText() const { return std::holds_alternative<std::string>(_held); }

Tracked* BoundValue::Target() const {
    const auto* target = std::get_if<Ref<Tracked>>(&_held);
    return target ? target->Get() : nullptr;
}

bool BoundValue::HasText() const {
    if (const auto* other = std::get_if<Other>(&_held)) return other->Write;
    // An empty value counts as having a text, the empty one. This must agree with the cases in
    // which ToArgument throws.
    return !std::holds_alternative<Ref<Tracked>>(_held) && !std::holds_alternative<Plain>(_held);
}

FormatArgument BoundValue::ToArgument() const {
    struct Written {
        std::string Text;
        const std::string& ToText() const { return Text; }
    };
    return std::visit(
        []<class T>(const T& held) -> FormatArgument {
            if constexpr (std::is_same_v<T, std::monostate>) {
                return "";
            } else if constexpr (std::is_same_v<T, EnumValue>) {
                auto named = std::ranges::find(held.Names, held.Number, &EnumName::Value);
                // A number without a name is written as digits: 7 becomes "7" when no name has the
                // value 7.
                return named == held.Names.end() ? FormatArgument(held.Number) : FormatArgument(named->Name);
            } else if constexpr (std::is_same_v<T, Ref<Tracked>>) {
                throw BindingError("a view model or list can't be written as text");
            } else if constexpr (std::is_same_v<T, Plain>) {
                FailWithoutText();
            } else if constexpr (std::is_same_v<T, Other>) {
                if (!held.Write) FailWithoutText();
                return Written{held.Write(held.Value)};
            } else {
                return held;
            }
        },
        _held);
}

std::string BoundValue::ToText() const {
    std::string text;
    ToArgument().AppendTo(text);
    return text;
}

bool BoundValue::ToTruth() const {
    // Only the empty text and exactly "false" are false, so the text "0" is true, unlike the
    // number 0.
    if (const auto* text = std::get_if<std::string>(&_held)) return !text->empty() && *text != "false";
    if (std::holds_alternative<Ref<Tracked>>(_held)) return Target();
    if (std::holds_alternative<Other>(_held)) return !ToText().empty();
    return ToNumber() != 0;
}

int64_t BoundValue::ToInteger() const {
    // Returned without the detour through double, which is exact only up to 2^53: 9007199254740993
    // would come back as 9007199254740992.
    if (const auto* integer = std::get_if<int64_t>(&_held)) return *integer;
    double number = ToNumber();
    // Written as a negated comparison so that NaN fails too. The limit lies below 2^63, about
    // 9.22e18, so the cast can't overflow. It drops the fraction: 2.7 becomes 2 and -2.7 becomes
    // -2.
    if (!(std::abs(number) < 9e18)) FailAs("an integer");
    return static_cast<int64_t>(number);
}

double BoundValue::ToNumber() const {
    return std::visit(
        [this]<class T>(const T& held) -> double {
            if constexpr (std::is_same_v<T, std::monostate>) {
                return 0;
            } else if constexpr (std::is_arithmetic_v<T>) {
                return static_cast<double>(held);
            } else if constexpr (std::is_same_v<T, EnumValue>) {
                return static_cast<double>(held.Number);
            } else {
                // Text is parsed here, and so are other kinds by way of their text. For a kind
                // without a text form, ToText throws first.
                if (auto number = ParseNumber<double>(ToText())) return *number;
                FailAs("a number");
            }
        },
        _held);
}

int64_t BoundValue::ToEnum(std::span<const EnumName> names) const {
    const auto* held = std::get_if<EnumValue>(&_held);
    // The address of the name table tells whether both sides are the same enumeration; then the
    // number is taken as it is. A different enumeration is matched by name like a text: if Free is
    // 0 there and 3 here, the result is 3. Plain numbers and empty values are converted without
    // looking at the names.
    if (held ? held->Names.data() == names.data() : !IsText()) return ToInteger();
    auto named = std::ranges::find(names, ToText(), &EnumName::Name);
    if (named == names.end()) FailAs("a value of this enumeration");
    return named->Value;
}

void BoundValue::FailAs(std::string_view wanted) const {
    // ToText can throw a BindingError of its own, which then replaces this message.
    throw BindingError(Format("\"{0}\" is not {1}", ToText(), wanted));
}

}  // namespace engine
