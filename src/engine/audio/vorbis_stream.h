#pragma once

#include <memory>

#include "engine/audio/audio_frame.h"
#include "engine/files/readable_file.h"

struct OggVorbis_File;

namespace engine {

// Decodes an Ogg Vorbis file, which must outlive the stream.
class VorbisStream {
public:
    // Throws std::runtime_error when it isn't such a file.
    explicit VorbisStream(const ReadableFile& file);
    ~VorbisStream();

    int Rate() const;
    size_t FrameCount() const;
    // The next frames; 0 at the end.
    size_t Read(AudioFrame* out, size_t count);
    void MoveTo(size_t frame);

private:
    struct Source {
        const ReadableFile& File;
        size_t At = 0;
    };
    Source _source;
    std::unique_ptr<OggVorbis_File> _decoder;
};

}  // namespace engine
