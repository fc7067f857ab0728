#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/binding/binding_expression.h"
#include "engine/binding/member_binding.h"
#include "engine/collections/ordered_map.h"

namespace engine {

struct ViewMember {
    Tracked* Owner;
    const BoundMember* Member;
};

// "Text" or "Label.Text": something to write or to listen to. View models count only when they are named. Throws a
// BindingError when no component of the object has it.
ViewMember FindViewMember(Object& object, std::string_view name);

// Binds members of its object's components, one attribute each, to the view models above (binding_path.h):
//
//     <Bind Text="Level" Color="LevelColor"/>     a property; Image.Color="…" where two components have the name
//     <Bind Text="{Count}/{Target:00}"/>          a text with several arguments
//     <Bind Active="!IsMax"/>                     shows and hides the object
//     <Bind Clicked="Buy"/>                       an event calls a method, but not while the task of its last call runs
//     <Bind Items="Rewards"/>                     beside an ItemList
//
// Words after a comma: "once" reads only at creation; "both" or "both|Adapter" writes back on the event <Name>Changed;
// "errors=Property" takes the message of a failed conversion; "overlap" calls a method even while it runs.
// One attribute that fails leaves the others at work.
class Bind final : public MemberBinding {
public:
    Bind();
    ~Bind() override;
    void Check(BindingCheck& check) const override;
    bool Binds(std::string_view target) const { return OtherAttributes.Contains(target); }
    // Drops the attributes for which the object has no component. A preview leaves some components out.
    void DropMissing();

    RECORD_FROM(MemberBinding, Bind, OtherAttributes)

private:
    class Link;
    void Connect() override;
    void Disconnect() override;

    OrderedMap<std::string, SharedExpression> OtherAttributes;
    std::vector<std::unique_ptr<Link>> _links;
};

}  // namespace engine
