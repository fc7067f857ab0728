#include "engine/binding/adapter.h"
#include "engine/records/define.h"
#include "engine/ui/reason.h"

namespace game {

using namespace engine;

// WhyNot="CanSwap|OrSay(zoo_choose_first)" gives an empty text while CanSwap is true, and otherwise this text.
class OrSay final : public Adapter {
public:
    BoundValue Convert(const BoundValue& value) const override {
        return value.As<bool>() ? BoundValue() : BoundValue(_reason);
    }
    void LoadOptions(std::string_view text) override { _reason.Text = text; }

private:
    Reason _reason;
};

}  // namespace game

DEFINE_ADAPTER(game::OrSay)
