#pragma once

#include <memory>
#include <string_view>

#include "engine/audio/audio_frame.h"

struct OggVorbis_File;

namespace engine {

// Decodes an Ogg Vorbis file that lies in memory, which must outlive the stream.
class VorbisStream {
public:
    // Throws std::runtime_error when the bytes are no such file.
    explicit VorbisStream(std::string_view bytes);
    ~VorbisStream();

    int Rate() const;
    size_t FrameCount() const;
    // The next frames; 0 at the end.
    size_t Read(AudioFrame* out, size_t count);
    void Rewind();

private:
    struct Source {
        std::string_view Bytes;
        size_t At = 0;
    };
    Source _source;
    std::unique_ptr<OggVorbis_File> _file;
};

}  // namespace engine
