/*
 * Splits an authored path into its parts once, and later converts values as these parts demand.
 * Copies share the parts and the adapter through one pointer. A default path has no such pointer,
 * and reading its parts throws.
 */
#include "engine/binding/binding_path.h"

#include <algorithm>

#include "engine/binding/adapter.h"
#include "engine/strings/strings.h"

namespace engine {
namespace {

// Cuts off everything after the mark and returns it.
std::optional<std::string> CutAt(std::string_view& text, std::string_view mark) {
    size_t at = text.find(mark);
    // Null means that the mark is missing, while "State==" returns an empty text to compare with.
    if (at == std::string_view::npos) return std::nullopt;
    std::string rest(Trimmed(text.substr(at + mark.size())));
    text = Trimmed(text.substr(0, at));
    return rest;
}

bool IsMemberName(std::string_view text) {
    return !text.empty() && std::ranges::all_of(text, [](unsigned char c) { return std::isalnum(c) || c == '_'; });
}

}  // namespace

struct BindingPath::Shared : Parts {
    std::unique_ptr<Adapter> Made;
};

BindingPath::BindingPath(std::string_view text) : _shared(std::make_shared<Shared>()) {
    Parts& parts = *_shared;
    parts.Text = text = Trimmed(text);
    parts.IsNegated = text.starts_with('!');
    if (parts.IsNegated) text.remove_prefix(1);
    parts.Equals = CutAt(text, "==");
    // The adapter is cut off before the bracket is looked for. Otherwise the "(Options)" of
    // "Time|Adapter(Options)" would become a method's argument.
    parts.AdapterName = CutAt(text, "|").value_or("");
    if (text.ends_with(')')) {
        text.remove_suffix(1);
        parts.Argument = CutAt(text, "(");
    }
    // Splitting comes after the argument is gone, so a dot in "Select(2.5)" makes no step.
    parts.Steps = Split(text, '.');
    if (text.starts_with('@')) {
        // "@ShopWindow.Close" gives the class "ShopWindow" and the step "Close". A class alone
        // leaves no step and throws below.
        parts.Class = parts.Steps[0].substr(1);
        parts.Steps.erase(parts.Steps.begin());
    }
    if (parts.Steps.empty() || !std::ranges::all_of(parts.Steps, IsMemberName)) {
        throw BindingError("\"" + parts.Text + "\" names no member");
    }
}

const BindingPath::Parts* BindingPath::operator->() const {
    if (!_shared) throw BindingError("the binding names no property");
    return _shared.get();
}

std::string_view BindingPath::Text() const { return _shared ? std::string_view(_shared->Text) : std::string_view(); }

const Adapter* BindingPath::FindAdapter() const {
    // The arrow operator comes first, so an empty path throws before _shared is used directly.
    if (!(*this)->AdapterName.empty() && !_shared->Made) _shared->Made = MakeAdapter(_shared->AdapterName);
    return _shared->Made.get();
}

BoundValue BindingPath::Convert(BoundValue value) const {
    if (const Adapter* adapter = FindAdapter()) value = adapter->Convert(value);
    if (_shared->Equals) value = value.As<std::string>() == *_shared->Equals;
    // Negation comes last: "!State==Free" is true for every state but Free.
    if (_shared->IsNegated) value = !value.As<bool>();
    return value;
}

bool TextForm<BindingPath>::Read(BindingPath& path, std::string_view text) {
    try {
        path = text.empty() ? BindingPath() : BindingPath(text);
        return true;
    } catch (const BindingError&) {
        return false;
    }
}

}  // namespace engine
