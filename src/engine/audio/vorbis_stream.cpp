#include "engine/audio/vorbis_stream.h"

#include <vorbis/vorbisfile.h>

#include <algorithm>
#include <cstring>
#include <stdexcept>

namespace engine {

VorbisStream::VorbisStream(std::string_view bytes) : _source{bytes}, _file(std::make_unique<OggVorbis_File>()) {
    ov_callbacks memory;
    memory.read_func = [](void* out, size_t size, size_t count, void* source) {
        Source& s = *static_cast<Source*>(source);
        size_t length = std::min(size * count, s.Bytes.size() - s.At);
        std::memcpy(out, s.Bytes.data() + s.At, length);
        s.At += length;
        return length / size;
    };
    memory.seek_func = [](void* source, ogg_int64_t offset, int from) {
        Source& s = *static_cast<Source*>(source);
        if (from == SEEK_CUR) offset += static_cast<ogg_int64_t>(s.At);
        if (from == SEEK_END) offset += static_cast<ogg_int64_t>(s.Bytes.size());
        if (offset < 0 || offset > static_cast<ogg_int64_t>(s.Bytes.size())) return -1;
        s.At = static_cast<size_t>(offset);
        return 0;
    };
    memory.tell_func = [](void* source) { return static_cast<long>(static_cast<Source*>(source)->At); };
    memory.close_func = nullptr;
    if (ov_open_callbacks(&_source, _file.get(), nullptr, 0, memory) != 0)
        throw std::runtime_error("this is no Ogg Vorbis sound");
}

VorbisStream::~VorbisStream() { ov_clear(_file.get()); }

int VorbisStream::Rate() const { return static_cast<int>(ov_info(_file.get(), -1)->rate); }

size_t VorbisStream::FrameCount() const {
    return static_cast<size_t>(std::max<ogg_int64_t>(0, ov_pcm_total(_file.get(), -1)));
}

size_t VorbisStream::Read(AudioFrame* out, size_t count) {
    while (true) {
        float** channels = nullptr;
        int section = 0;
        long got = ov_read_float(_file.get(), &channels, static_cast<int>(count), &section);
        if (got == OV_HOLE) continue;  // damaged bytes: go on after them
        if (got <= 0) return 0;
        int right = ov_info(_file.get(), -1)->channels > 1 ? 1 : 0;
        for (long i = 0; i < got; ++i) out[i] = {channels[0][i], channels[right][i]};
        return static_cast<size_t>(got);
    }
}

void VorbisStream::Rewind() { ov_pcm_seek(_file.get(), 0); }

}  // namespace engine
