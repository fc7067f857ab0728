/*
 * Reads the styles of the UI from the settings and turns style names into pointers to them.
 * StyleRef searches the styles of the current Ui, so a name can only be resolved once a Ui is
 * current, and the pointer must not be used after that Ui is gone.
 */
#include "engine/ui/ui_styles.h"

#include <stdexcept>

#include "engine/math/color_names.h"
#include "engine/math/vector_text.h"
#include "engine/records/define.h"
#include "engine/resources/settings.h"
#include "engine/ui/ui.h"

DEFINE_RECORD(engine::TextStyle)
DEFINE_RECORD(engine::Look)
DEFINE_RECORD(engine::UiStyles)

namespace engine {

std::unique_ptr<UiStyles> UiStyles::Load() {
    auto styles = std::make_unique<UiStyles>();
    // The colours must be known by name before the file has been read to its end: its later parts use them.
    NameColors(&styles->Colors);
    try {
        ReadAuthored("settings/UiStyles", RecordOf<UiStyles>::Get(), styles.get());
    } catch (...) {
        // Leaving by the exception destroys `styles`, so the colour names must let go of its map
        // first.
        NameColors(nullptr);
        throw;
    }
    return styles;
}

template <class Style>
const Style* StyleRef<Style>::Find(std::string_view name) {
    if constexpr (std::is_same_v<Style, Look>) {
        return Ui::Current().Styles().Looks.Find(name);
    } else {
        return Ui::Current().Styles().Texts.Find(name);
    }
}

template <class Style>
StyleRef<Style>::StyleRef(std::string_view name) : _name(name), _style(Find(name)) {
    if (!_style) throw std::invalid_argument("settings/UiStyles.xml has no style \"" + _name + "\"");
}

// The template's members are defined in this file, so other files can link only the kinds
// instantiated here.
template class StyleRef<Look>;
template class StyleRef<TextStyle>;

}  // namespace engine
