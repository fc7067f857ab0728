#include "engine/text/rich_text.h"

#include <algorithm>

namespace engine {
namespace {

class Parser {
public:
    explicit Parser(RichText& result) : _result(result) {}

    void Parse(std::string_view text) {
        _result.Text.clear();
        _result.Runs.clear();
        BeginRun();
        while (!text.empty()) {
            if (size_t length = ReadTag(text)) {
                text.remove_prefix(length);
                continue;
            }
            size_t next = std::min(text.find('<', 1), text.size());
            _result.Text += text.substr(0, next);
            text.remove_prefix(next);
        }
    }

private:
    void BeginRun(std::string_view sprite = {}) {
        TextRun run{_result.Text.size(), _colors.empty() ? std::nullopt : _colors.back(), _bold > 0,
                    std::string(sprite)};
        // A run without text is replaced by the next one.
        if (!_result.Runs.empty() && _result.Runs.back().FirstByte == run.FirstByte) _result.Runs.pop_back();
        _result.Runs.push_back(std::move(run));
    }

    // Reads the tag at the start of the text. Returns its length, or 0 if there is none.
    size_t ReadTag(std::string_view text) {
        size_t end = text.find('>');
        if (text[0] != '<' || end == std::string_view::npos) return 0;
        if (!Apply(text.substr(1, end - 1))) return 0;
        return end + 1;
    }

    bool Apply(std::string_view tag) {
        if (tag == "b") {
            ++_bold;
        } else if (tag == "/b") {
            _bold = std::max(0, _bold - 1);
        } else if (tag == "/color") {
            if (!_colors.empty()) _colors.pop_back();
        } else if (tag == "br") {
            _result.Text += '\n';
            return true;
        } else if (tag == "color=") {  // of a binding that has no colour yet
            _colors.push_back(_colors.empty() ? std::nullopt : _colors.back());
        } else if (std::string_view color = Value(tag, "color="); !color.empty()) {
            auto parsed = Color::Parse(color);
            if (!parsed) return false;
            _colors.push_back(parsed);
        } else if (std::string_view sprite = Value(tag, "sprite="); !sprite.empty()) {
            BeginRun(sprite);
            _result.Text += "\xEF\xBF\xBC";  // The character that stands for an object.
        } else {
            return false;
        }
        BeginRun();
        return true;
    }

    // The value of a tag like color="red", with or without quotation marks.
    static std::string_view Value(std::string_view tag, std::string_view name) {
        if (!tag.starts_with(name)) return {};
        tag.remove_prefix(name.size());
        if (tag.size() >= 2 && tag.front() == '"' && tag.back() == '"') tag = tag.substr(1, tag.size() - 2);
        return tag;
    }

    RichText& _result;
    std::vector<std::optional<Color>> _colors;
    int _bold = 0;
};

}  // namespace

void ParseRichText(std::string_view text, RichText& read) { Parser(read).Parse(text); }

}  // namespace engine
