#pragma once

#include <filesystem>
#include <map>
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/audio/voice_mixer.h"
#include "loudness_meter.h"

// Records the game's sound, frame by frame.
class Recording {
public:
    // Records until the game quits.
    static std::shared_ptr<Recording> Begin();

    // An Ogg file.
    void Write(const std::filesystem::path& file) const;
    // The loudness, then each clip that was heard, the loudest first: its greatest volume and when it began.
    std::string Report() const;

    float Loudness() const { return _meter.Whole(); }
    // The seconds for which so many sounds played at once that the mixer had to compress them.
    float SecondsBent() const;

private:
    struct ClipHeard {
        engine::VoiceMixer Mixer;
        game::LoudnessMeter Meter;
        std::string Starts;
    };

    void Listen(float seconds);
    void Mix(engine::VoiceMixer& mixer, std::span<const engine::VoiceState> voices, game::LoudnessMeter& meter);

    double _due = 0;
    std::vector<engine::AudioFrame> _frame;
    std::vector<game::Frame> _sound;
    engine::VoiceMixer _mixer;
    game::LoudnessMeter _meter;
    std::map<std::string, ClipHeard> _clips;
    uint32_t _newest = 0;
};
