#pragma once

#include <map>
#include <memory>

#include "debug/menu/cheat_colors.h"
#include "debug/menu/ui/cheat_view_base.h"
#include "engine/records/value_type.h"
#include "engine/scene/template.h"

namespace game {

// One template for each class of view.
class CheatViewConfig {
public:
    // Logs an error and returns null when there is no template for exactly this class.
    const engine::Template* GetView(const engine::RecordType& viewType);

    RECORD(CheatViewConfig, _views)

private:
    void FillViewsByType();

    std::vector<engine::TemplateRef> _views;
    std::optional<std::map<const engine::RecordType*, const engine::Template*>> _viewsByType;
};

class CheatViewBuilder {
public:
    // Throws when its settings don't exist.
    CheatViewBuilder();

    // Adds the view as the last child of the container. Throws when there is no template for the class.
    template <class View>
    View& BuildView(engine::Object& container, const std::optional<CheatColorScheme>& colors = {},
                    const std::string& customViewId = {}) {
        return static_cast<View&>(BuildView(engine::RecordOf<View>::Get(), container, colors, customViewId));
    }

private:
    CheatViewBase& BuildView(const engine::RecordType& viewType, engine::Object& container,
                             const std::optional<CheatColorScheme>& colors, const std::string& customViewId);
    const engine::Template* FindCustomView(const std::string& id);

    std::unique_ptr<CheatViewConfig> _viewConfig;
    std::map<std::string, const engine::Template*> _customViews;  // null if the template wasn't found
};

}  // namespace game
