#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/binding/binding_path.h"

namespace engine {

// The value of one attribute of a Bind, as bind.h describes it.
struct BindingExpression {
    static constexpr size_t kMostPaths = 4;

    // Throws a BindingError for a text that isn't a valid expression.
    explicit BindingExpression(std::string_view text);

    std::string Text;
    std::vector<BindingPath> Paths;  // one, or one for each argument of the pattern
    std::string Pattern;             // "{0}/{1}", or empty
    bool IsOnce = false;
    bool IsBothWays = false;
    bool MayOverlap = false;
    std::string BackAdapter;
    BindingPath Errors;
};

// Parsed once for all copies of a template.
struct SharedExpression {
    std::shared_ptr<const BindingExpression> Expression;
};

template <>
struct TextForm<SharedExpression> {
    static std::string_view Write(const SharedExpression& shared) { return shared.Expression->Text; }
    static bool Read(SharedExpression& shared, std::string_view text);
};

}  // namespace engine
