#pragma once

#include "debug/menu/ui/cheat_input_views.h"

namespace game {

// Shows an input for each parameter, and a button that runs the cheat. The button is enabled when all inputs are valid.
class CheatOperationView final : public CheatEntryView {
public:
    void Initialize(const CheatMethodReference& reference, CheatViewBuilder& viewBuilder) override;

private:
    void CreateInput(const CheatParameter& parameter);
    void Apply();

    engine::Ref<engine::Button> _applyButton;
    engine::Ref<engine::Object> _root;
    RECORD_FROM(CheatEntryView, CheatOperationView, _applyButton, _root)

    std::vector<engine::Ref<ACheatInputView>> _inputFields;
};

}  // namespace game
