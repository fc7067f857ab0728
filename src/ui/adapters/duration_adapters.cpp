#include "engine/binding/adapter.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "engine/strings/text_key.h"
#include "engine/time/format_time.h"
#include "framework/utils/time_info.h"
#include "ui/localization/localization_manager.h"

namespace game {

using namespace engine;

struct TimeSpanAdapterOptions {
    std::string Format;  // engine/time/format_time.h
    RECORD(TimeSpanAdapterOptions, Format)
};

namespace {

struct TimePart {
    int Count;
    std::string_view SuffixKey;
};

using TimeParts = std::array<TimePart, 4>;

TimeParts PartsOf(TimeSpan span) {
    return {{{span.Days(), "timespan_bind_days"_text},
             {span.Hours(), "timespan_bind_hours"_text},
             {span.Minutes(), "timespan_bind_minutes"_text},
             {span.Seconds(), "timespan_bind_seconds"_text}}};
}

// The largest units that aren't 0, at most "count" of them.
std::span<const TimePart> Largest(const TimeParts& parts, size_t count) {
    size_t first = 0;
    while (first + count < parts.size() && parts[first].Count < 1) ++first;
    return std::span(parts).subspan(first, count);
}

constexpr std::string_view kTwoDigits = "{0:00}{1}", kPlain = "{0}{1}";

// "01d 02h", in the player's present language.
std::string WithSuffixes(std::span<const TimePart> parts, std::string_view format = kTwoDigits) {
    const ILocale& locale = LocalizationManager::Instance().Converter();
    std::string text;
    for (const TimePart& part : parts) {
        if (!text.empty()) text += ' ';
        text += Format(format, part.Count, locale.GetString(part.SuffixKey));
    }
    return text;
}

// Accepts a duration, or a timer's TimeInfo.
TimeSpan TimeLeftOf(const BoundValue& value) {
    return value.IsNone() || value.HasText() ? value.As<TimeSpan>() : value.As<TimeInfo>().TimeLeft;
}

class SuffixedAdapter : public Adapter {
    Event<>* Changed() const override { return &LocalizationManager::Instance().OnLocaleChanged; }
};

}  // namespace

// "01d 02h 03m"; less than a minute is shown as one minute.
class TimersTimeSpanToNamedString final : public SuffixedAdapter {
    BoundValue Convert(const BoundValue& value) const override {
        auto span = TimeLeftOf(value);
        TimeParts parts = PartsOf(span);
        if (span.TotalMinutes() < 1) parts[2].Count = span.TotalSeconds() >= 1;
        return WithSuffixes(std::span(parts).first(3));
    }
};

// "02h 03m"
class TimersTimeSpanToShortNamedString final : public SuffixedAdapter {
    BoundValue Convert(const BoundValue& value) const override {
        return WithSuffixes(Largest(PartsOf(TimeLeftOf(value)), 2));
    }
};

// "02h"
class TimersTimeSpanToShortestNamedString final : public SuffixedAdapter {
    BoundValue Convert(const BoundValue& value) const override {
        return WithSuffixes(Largest(PartsOf(TimeLeftOf(value)), 1));
    }
};

// "2d 14h", the usual form in the game's windows.
class TimeLeftAdapter final : public SuffixedAdapter {
    BoundValue Convert(const BoundValue& value) const override {
        return WithSuffixes(Largest(PartsOf(TimeLeftOf(value)), 2), kPlain);
    }
};

// "2d", for places with little room.
class ShortTimeLeftAdapter final : public SuffixedAdapter {
    BoundValue Convert(const BoundValue& value) const override {
        return WithSuffixes(Largest(PartsOf(TimeLeftOf(value)), 1), kPlain);
    }
};

// Used to hide a clock that has run out.
class HasTimeLeftAdapter final : public Adapter {
    BoundValue Convert(const BoundValue& value) const override { return TimeLeftOf(value).TotalSeconds() >= 1; }
};

// A TimeInfo as a clock. It shows hours if the whole time needs them, so that the label keeps its shape while it counts
// down.
class TimersTimeSpanToString final : public Adapter {
    BoundValue Convert(const BoundValue& value) const override {
        // The preview tool gives only one duration as a sample.
        auto [total, left] =
            value.IsText() ? TimeInfo{value.As<TimeSpan>(), value.As<TimeSpan>()} : value.As<TimeInfo>();
        if (total.TotalHours() < 1) return Format("{0:00}:{1:00}", left.Minutes(), left.Seconds());
        return Format("{0:00}:{1:00}:{2:00}", left.Days() * 24 + left.Hours(), left.Minutes(), left.Seconds());
    }
};

// "02:03": the two largest units.
class TimeSpanToStringFormattedTo2OptionsAdapter final : public Adapter {
    BoundValue Convert(const BoundValue& value) const override {
        const TimeParts parts = PartsOf(value.As<TimeSpan>());
        std::span<const TimePart> shown = Largest(parts, 2);
        return Format("{0:00}:{1:00}", shown[0].Count, shown[1].Count);
    }
};

class TimeSpanToStringAdapter final : public AdapterWith<TimeSpanAdapterOptions> {
    BoundValue Convert(const BoundValue& value) const override {
        if (!Options) throw BindingError("TimeSpanToStringAdapter needs options with its format");
        return FormatTime(value.As<TimeSpan>(), Options->Format);
    }
};

}  // namespace game

DEFINE_RECORD(game::TimeSpanAdapterOptions)
DEFINE_ADAPTER(game::TimersTimeSpanToNamedString)
DEFINE_ADAPTER(game::TimersTimeSpanToShortNamedString)
DEFINE_ADAPTER(game::TimersTimeSpanToShortestNamedString)
DEFINE_ADAPTER(game::TimeLeftAdapter)
DEFINE_ADAPTER(game::ShortTimeLeftAdapter)
DEFINE_ADAPTER(game::HasTimeLeftAdapter)
DEFINE_ADAPTER(game::TimersTimeSpanToString)
DEFINE_ADAPTER(game::TimeSpanToStringFormattedTo2OptionsAdapter)
DEFINE_ADAPTER(game::TimeSpanToStringAdapter)
