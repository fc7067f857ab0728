/*
 * Checks how tagged text is split into plain text and runs. Show writes each run's look in
 * brackets before its text, so that one string covers both.
 */
#include "engine/text/rich_text.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

// "text" with each run's look before it: [#FF0000 b].
std::string Show(std::string_view source) {
    RichText rich;
    ParseRichText(source, rich);
    std::string shown;
    for (size_t i = 0; i < rich.Runs.size(); ++i) {
        const TextRun& run = rich.Runs[i];
        // A run stores only its start; it ends where the next begins, or with the text.
        size_t end = i + 1 < rich.Runs.size() ? rich.Runs[i + 1].FirstByte : rich.Text.size();
        shown += "[" + (run.Color ? run.Color->ToText() : "") + (run.Bold ? "b" : "") + run.Sprite + "]";
        // A sprite run is shown by its name alone, without the text stored for it.
        if (run.Sprite.empty()) shown += rich.Text.substr(run.FirstByte, end - run.FirstByte);
    }
    return shown;
}

}  // namespace

TEST(RichText, ReadsTagsAndKeepsWhatIsNone) {
    // Nested colours return to the outer one when closed, and a tag at the very end leaves an
    // empty run. Unknown tags and colours stay as text, while a closing tag with nothing to close
    // is dropped.
    const std::pair<const char*, const char*> cases[] = {
        {"plain", "[]plain"},
        {"a<color=yellow>b</color>c", "[]a[#FFFF00]b[]c"},
        {"<color=#102030>a<color=red><b>b</b></color>c</color>", "[#102030]a[#FF0000b]b[#102030]c[]"},
        {"<color=\"#10203040\">a", "[#10203040]a"},
        {"<color=>a</color>b", "[]a[]b"},
        {"1 < 2 <3> <color=nocolor>x</i>", "[]1 < 2 <3> <color=nocolor>x</i>"},
        {"a<br>b<", "[]a\nb<"},
        {"<sprite=items/coin>5", "[items/coin][]5"},
        {"</color></b>a", "[]a"},
        {"", "[]"},
    };
    for (auto [source, expected] : cases) EXPECT_EQ(Show(source), expected) << source;
}
