/*
 * Feeds libvorbisfile from a ReadableFile through callbacks that imitate fread, fseek and ftell,
 * and hands out stereo frames of floats. The constructor opens the decoder, Read and MoveTo share
 * its position, and the destructor releases it.
 */
#include "engine/audio/vorbis_stream.h"

#include <vorbis/vorbisfile.h>

#include <algorithm>
#include <stdexcept>

namespace engine {

// The decoder keeps the address of _source, so this object must stay at its place in memory.
VorbisStream::VorbisStream(const ReadableFile& file) : _source{file}, _decoder(std::make_unique<OggVorbis_File>()) {
    ov_callbacks reading;
    reading.read_func = [](void* out, size_t size, size_t count, void* source) {
        Source& s = *static_cast<Source*>(source);
        size_t length = s.File.ReadAt(s.At, out, size * count);
        s.At += length;
        return length / size;
    };
    reading.seek_func = [](void* source, ogg_int64_t offset, int from) {
        Source& s = *static_cast<Source*>(source);
        if (from == SEEK_CUR) offset += static_cast<ogg_int64_t>(s.At);
        if (from == SEEK_END) offset += static_cast<ogg_int64_t>(s.File.Size());
        // By now the offset counts from the start. The end itself is allowed, since the library
        // seeks there to learn the size.
        if (offset < 0 || offset > static_cast<ogg_int64_t>(s.File.Size())) return -1;
        s.At = static_cast<size_t>(offset);
        return 0;
    };
    reading.tell_func = [](void* source) { return static_cast<long>(static_cast<Source*>(source)->At); };
    // The file belongs to the caller, so ov_clear must not close it.
    reading.close_func = nullptr;
    if (ov_open_callbacks(&_source, _decoder.get(), nullptr, 0, reading) != 0)
        throw std::runtime_error("this is no Ogg Vorbis sound");
}

VorbisStream::~VorbisStream() { ov_clear(_decoder.get()); }

int VorbisStream::Rate() const { return static_cast<int>(ov_info(_decoder.get(), -1)->rate); }

size_t VorbisStream::FrameCount() const {
    // ov_pcm_total gives a negative code on failure, which would become a huge size_t.
    return static_cast<size_t>(std::max<ogg_int64_t>(0, ov_pcm_total(_decoder.get(), -1)));
}

size_t VorbisStream::Read(AudioFrame* out, size_t count) {
    while (true) {
        float** channels = nullptr;
        int section = 0;
        // Can give fewer frames than asked, so callers must go by the result. The samples lie in
        // the decoder's own buffers, hence the copy below.
        long got = ov_read_float(_decoder.get(), &channels, static_cast<int>(count), &section);
        if (got == OV_HOLE) continue;  // damaged bytes: go on after them
        if (got <= 0) return 0;
        // A mono sound goes to both sides; channels beyond the second are dropped.
        int right = ov_info(_decoder.get(), -1)->channels > 1 ? 1 : 0;
        for (long i = 0; i < got; ++i) out[i] = {channels[0][i], channels[right][i]};
        return static_cast<size_t>(got);
    }
}

void VorbisStream::MoveTo(size_t frame) { ov_pcm_seek(_decoder.get(), static_cast<ogg_int64_t>(frame)); }

}  // namespace engine
