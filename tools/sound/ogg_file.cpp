/*
 * Encodes frames as Ogg Vorbis in memory, writes the result to disk in one go, and reads back the
 * fingerprint. The constructor of Encoder produces the headers; then WriteOgg fills Buffer and
 * calls Encode for one block after another, and a last Encode(0) brings out what the encoder still
 * holds. ReadFingerprint decodes nothing: it looks for the tag in the first bytes, where the
 * comment header stands.
 */
#include "ogg_file.h"

#include <vorbis/vorbisenc.h>

#include <algorithm>
#include <fstream>
#include <stdexcept>

namespace game {
namespace {

constexpr float kQuality = 0.4f;
constexpr float kMusicQuality = 0.3f;  // a sixth smaller, since most of the sounds' bytes are music
// In frames, so 20 seconds; a sound of this length or more gets kMusicQuality.
constexpr size_t kMusicLength = 20 * kSampleRate;
constexpr std::string_view kTag = "SOURCE_FINGERPRINT=";

// Owns the encoder's structures, which must be created and destroyed together.
class Encoder {
public:
    Encoder(int channels, float quality, const std::string& fingerprint) {
        vorbis_info_init(&_info);
        if (vorbis_encode_init_vbr(&_info, channels, kSampleRate, quality) != 0)
            throw std::runtime_error("the Vorbis encoder refuses its settings");
        vorbis_comment_init(&_comment);
        vorbis_comment_add(&_comment, (std::string(kTag) + fingerprint).c_str());
        vorbis_analysis_init(&_analysis, &_info);
        vorbis_block_init(&_analysis, &_block);
        ogg_stream_init(&_stream, 1);
        ogg_packet id, comment, books;
        vorbis_analysis_headerout(&_analysis, &_comment, &id, &comment, &books);
        for (ogg_packet* packet : {&id, &comment, &books}) ogg_stream_packetin(&_stream, packet);
        // Flushing also brings out a page that isn't full. The Ogg mapping of Vorbis needs this,
        // since the audio must begin on a new page.
        ogg_page page;
        while (ogg_stream_flush(&_stream, &page)) Keep(page);
    }

    ~Encoder() {
        // In reverse order of creation, because the later structures refer to the earlier ones;
        // _info must go last.
        ogg_stream_clear(&_stream);
        vorbis_block_clear(&_block);
        vorbis_dsp_clear(&_analysis);
        vorbis_comment_clear(&_comment);
        vorbis_info_clear(&_info);
    }

    Encoder(const Encoder&) = delete;

    // The memory belongs to libvorbis, with one array for each channel. Fill it before the next
    // Encode, with no more than `count` frames.
    float** Buffer(size_t count) { return vorbis_analysis_buffer(&_analysis, static_cast<int>(count)); }

    // Encodes `count` frames from the buffer; 0 ends the sound.
    void Encode(size_t count) {
        vorbis_analysis_wrote(&_analysis, static_cast<int>(count));
        // One call may yield no block or several, since the encoder looks ahead before it chooses
        // the size of a block.
        while (vorbis_analysis_blockout(&_analysis, &_block) == 1) {
            vorbis_analysis(&_block, nullptr);
            vorbis_bitrate_addblock(&_block);
            ogg_packet packet;
            while (vorbis_bitrate_flushpacket(&_analysis, &packet)) {
                ogg_stream_packetin(&_stream, &packet);
                // Takes out pages as they fill up. The last one may be shorter; it comes out once
                // the packet that ends the stream is in.
                ogg_page page;
                while (ogg_stream_pageout(&_stream, &page)) Keep(page);
            }
        }
    }

    const std::string& Bytes() const { return _bytes; }

private:
    void Keep(const ogg_page& page) {
        // The page points into memory of the stream, which later calls reuse, so its bytes are
        // copied at once.
        _bytes.append(reinterpret_cast<const char*>(page.header), page.header_len);
        _bytes.append(reinterpret_cast<const char*>(page.body), page.body_len);
    }

    vorbis_info _info;
    vorbis_comment _comment;
    vorbis_dsp_state _analysis;
    vorbis_block _block;
    ogg_stream_state _stream;
    std::string _bytes;
};

}  // namespace

void WriteOgg(const std::filesystem::path& path, const std::vector<Frame>& sound, const std::string& fingerprint) {
    bool isMono = std::ranges::all_of(sound, [](Frame f) { return std::abs(f.Left - f.Right) < 1e-6f; });
    Encoder encoder(isMono ? 1 : 2, sound.size() < kMusicLength ? kQuality : kMusicQuality, fingerprint);
    constexpr size_t kStep = 4096;
    for (size_t at = 0; at < sound.size(); at += kStep) {
        // The last step takes the rest: 10000 frames are encoded as 4096, 4096 and 1808.
        size_t count = std::min(kStep, sound.size() - at);
        float** buffer = encoder.Buffer(count);
        for (size_t i = 0; i < count; ++i) {
            buffer[0][i] = sound[at + i].Left;
            if (!isMono) buffer[1][i] = sound[at + i].Right;
        }
        encoder.Encode(count);
    }
    encoder.Encode(0);

    // Written under another name first, so that the clip's file is always complete.
    std::filesystem::path part = path;
    part += ".part";
    std::ofstream file(part, std::ios::binary);
    file.write(encoder.Bytes().data(), static_cast<std::streamsize>(encoder.Bytes().size()));
    file.close();
    // Checked after closing, because buffered bytes may reach the disk only then. On failure the
    // old clip is still in place.
    if (!file) throw std::runtime_error("can't write " + part.string());
    std::filesystem::rename(part, path);
}

std::string ReadFingerprint(const std::filesystem::path& path) {
    // If the file is missing or shorter, the rest stays zero and the tag isn't found there.
    std::string head(4096, '\0');
    std::ifstream file(path, std::ios::binary);
    file.read(head.data(), static_cast<std::streamsize>(head.size()));
    size_t at = head.find(kTag);
    // The comment has no end mark to search for, so this takes the 16 digits that ToHex makes.
    return at == head.npos ? "" : head.substr(at + kTag.size(), 16);
}

}  // namespace game
