/*
 * Builds an input for each parameter of a cheat and runs the cheat with their values when the
 * button is clicked. The inputs are kept in parameter order, since the arguments are passed by
 * position.
 */
#include "debug/menu/ui/cheat_operation_view.h"

#include "debug/menu/ui/cheat_view_builder.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::CheatOperationView)

namespace game {

using namespace engine;

void CheatOperationView::Initialize(const CheatMethodReference& reference, CheatViewBuilder& viewBuilder) {
    CheatEntryView::Initialize(reference, viewBuilder);
    _applyButton->Clicked.Add(*this, [this] { Apply(); });
    _applyButton->Owner().Name = reference.Data.Name;
    for (const CheatParameter& parameter : reference.Inputs()) CreateInput(parameter);
    // BuildView appends each input as the last child, so the button is moved behind them once all
    // exist.
    _applyButton->Owner().MoveToLast();
}

void CheatOperationView::CreateInput(const CheatParameter& parameter) {
    if (parameter.Type.Kind == CheatType::Bool) {
        _inputFields.emplace_back(&_viewBuilder->BuildView<CheatBooleanInputView>(*_root));
    } else {
        _inputFields.emplace_back(&_viewBuilder->BuildView<CheatTextInputView>(*_root));
    }
    _inputFields.back()->Initialize(parameter);
}

void CheatOperationView::Apply() {
    CheatValue::List arguments;
    for (const Ref<ACheatInputView>& input : _inputFields) {
        // One invalid input cancels the whole run before the cheat is executed, without a message.
        if (!input->IsValid()) return;
        arguments.push_back(input->InputValue());
    }
    _cheatReference->Execute(std::move(arguments));
}

}  // namespace game
