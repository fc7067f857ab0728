/*
 * Runs the entries of the debug menu. The base Execute converts the arguments, calls the method on
 * its page object, and wraps what that throws in CheatInvocationError. An entry for one value of
 * an enumerator puts the value before the other arguments and hands them to its template, which
 * must outlive it.
 */
#include "debug/menu/cheat_references.h"

#include "engine/log/log.h"
#include "engine/strings/format.h"

namespace game {

using namespace engine;

namespace {

CheatMethod Expanded(CheatMethod method, const CheatValue& value, int linkId) {
    // The name is a pattern: "Add {0}" becomes "Add plank" for the value "plank".
    method.Name = Format(method.Name, value);
    method.IsHidden = false;
    method.ColorScheme.reset();
    if (method.Link) method.Link->LinkId = linkId;
    return method;
}

}  // namespace

std::span<const CheatParameter> CheatMethodReference::Inputs() const {
    std::span<const CheatParameter> all = Data.Parameters;
    // The enumerator supplies the first parameter of a linked entry: of id and amount, the tester
    // fills in only amount.
    return Data.Link && !all.empty() ? all.subspan(1) : all;
}

const CheatMethodReference* CheatMethodReference::FindDependency(CheatMethodTypes type) const {
    for (const CheatMethodReference* dependency : Dependencies) {
        if (dependency->Data.MethodType == type) return dependency;
    }
    return nullptr;
}

CheatValue CheatMethodReference::Execute(CheatValue::List arguments) const {
    const std::vector<CheatParameter>& parameters = Data.Parameters;
    if (arguments.size() > parameters.size())
        throw std::invalid_argument(Format("the cheat \"{0}\" takes {1} values", Data.Name, parameters.size()));
    for (size_t i = 0; i < arguments.size(); ++i) arguments[i] = arguments[i].ConvertedTo(parameters[i].Type);
    // Missing arguments are added after the conversion, because an empty value can't be converted
    // to a number.
    arguments.resize(parameters.size());
    // The conversion stays outside the try, so a wrong argument reaches the caller as
    // invalid_argument or out_of_range.
    try {
        CheatValue result = Data.Invoke(_instance, arguments);
        if (Data.MethodType == CheatMethodTypes::Operation) CheatSet::AskForSave();
        return result;
    } catch (...) {
        throw CheatInvocationError(
            Format("the cheat \"{0}\" failed: {1}", Data.Name, DescribeException(std::current_exception())));
    }
}

CheatMethodReferenceEnum::CheatMethodReferenceEnum(const CheatMethodReference& pattern, CheatValue value, int linkId)
    : CheatMethodReference(pattern.Instance(), Expanded(pattern.Data, value, linkId), pattern.Group),
      _template(pattern),
      _value(std::move(value)) {}

CheatValue CheatMethodReferenceEnum::Execute(CheatValue::List arguments) const {
    arguments.insert(arguments.begin(), _value);
    return _template.Execute(std::move(arguments));
}

}  // namespace game
