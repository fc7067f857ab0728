/*
 * Opens a font file in both FreeType and HarfBuzz: FreeType supplies the line metrics, looks up
 * characters and draws, HarfBuzz turns text into positioned glyphs. Both use the glyph indices of
 * the file, so an index from Shape can be passed to Rasterise. Shape gives lengths that hold for
 * any size, while Rasterise sets the size on the face at each call. These const methods still
 * change the buffer, the face and the stroker that all fonts share, so their calls must not
 * overlap.
 */
#include "engine/text/font.h"

#include <ft2build.h>
#include <hb-ot.h>
#include <hb.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_STROKER_H

#include "engine/text/blur.h"

namespace engine {

// FreeType's own state, shared by all fonts.
struct Font::Library {
    FT_Library Handle = nullptr;
    FT_Stroker Stroker = nullptr;
    Library() {
        if (FT_Init_FreeType(&Handle) || FT_Stroker_New(Handle, &Stroker))
            throw std::runtime_error("FreeType can't start");
    }
    static Library& Get() {
        static Library library;
        return library;
    }
};

struct Font::Handles {
    FT_Face Face = nullptr;
    hb_font_t* Shaper = nullptr;
    hb_buffer_t* Buffer = hb_buffer_create();
    float UnitsPerEm = 1;

    // Also runs when the constructor of Font throws, since _handles is complete by then; Shaper is
    // still null in that case.
    ~Handles() {
        hb_buffer_destroy(Buffer);
        hb_font_destroy(Shaper);
        FT_Done_Face(Face);
    }
};

Font::Font(const std::filesystem::path& file) : _handles(std::make_unique<Handles>()) {
    if (FT_New_Face(Library::Get().Handle, file.c_str(), 0, &_handles->Face) || !FT_IS_SCALABLE(_handles->Face))
        throw std::runtime_error("Can't read the font " + file.string());
    hb_blob_t* blob = hb_blob_create_from_file(file.c_str());
    hb_face_t* face = hb_face_create(blob, 0);
    // The font keeps its own reference to the face, and the face to the blob, so the local
    // references can be dropped below.
    _handles->Shaper = hb_font_create(face);
    hb_ot_font_set_funcs(_handles->Shaper);
    hb_face_destroy(face);
    hb_blob_destroy(blob);
    FT_Face ft = _handles->Face;
    _handles->UnitsPerEm = ft->units_per_EM;
    _ascent = static_cast<float>(ft->ascender) / ft->units_per_EM;
    // FreeType counts the descender as negative below the baseline: -500 of 2000 units gives 0.25.
    _descent = -static_cast<float>(ft->descender) / ft->units_per_EM;
    _lineHeight = static_cast<float>(ft->height) / ft->units_per_EM;
}

Font::~Font() = default;

bool Font::HasGlyph(char32_t character) const { return FT_Get_Char_Index(_handles->Face, character) != 0; }

void Font::Shape(std::string_view text, std::vector<ShapedGlyph>& out) const {
    hb_buffer_t* buffer = _handles->Buffer;
    hb_buffer_clear_contents(buffer);
    hb_buffer_add_utf8(buffer, text.data(), static_cast<int>(text.size()), 0, static_cast<int>(text.size()));
    // Set before the guess, which only fills in what is still open, here script and language.
    hb_buffer_set_direction(buffer, HB_DIRECTION_LTR);
    hb_buffer_guess_segment_properties(buffer);
    // Without ligatures, since characters are coloured and revealed one by one.
    constexpr hb_feature_t kNoLigatures{HB_TAG('l', 'i', 'g', 'a'), 0, 0, HB_FEATURE_GLOBAL_END};
    hb_shape(_handles->Shaper, buffer, &kNoLigatures, 1);
    unsigned count = 0;
    const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer, &count);
    const hb_glyph_position_t* positions = hb_buffer_get_glyph_positions(buffer, nullptr);
    // HarfBuzz's scale is the units per em unless it is set, so an advance of 1024 in a font with
    // 2048 units becomes 0.5.
    float unit = 1 / _handles->UnitsPerEm;
    for (unsigned i = 0; i < count; ++i)
        out.push_back({infos[i].codepoint, infos[i].cluster, static_cast<float>(positions[i].x_advance) * unit,
                       static_cast<float>(positions[i].x_offset) * unit,
                       static_cast<float>(positions[i].y_offset) * unit});
}

GlyphBitmap Font::Rasterise(uint32_t glyph, float pixelSize, float outline, float blur) const {
    FT_Face face = _handles->Face;
    // The size is in 1/64 points, and at 72 dpi a point is a pixel, so 20.5 pixels become 1312.
    FT_Set_Char_Size(face, 0, std::lround(pixelSize * 64), 72, 72);
    GlyphBitmap bitmap;
    FT_Glyph shape = nullptr;
    if (FT_Load_Glyph(face, glyph, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP) || FT_Get_Glyph(face->glyph, &shape))
        return bitmap;
    if (outline > 0) {
        FT_Stroker stroker = Library::Get().Stroker;
        FT_Stroker_Set(stroker, std::lround(outline * 64), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
        // Takes the outer border, whose filled shape includes the letter itself, and frees the
        // glyph without the stroke.
        FT_Glyph_StrokeBorder(&shape, stroker, false, true);
    }
    if (!FT_Glyph_To_Bitmap(&shape, FT_RENDER_MODE_NORMAL, nullptr, true)) {
        auto* drawn = reinterpret_cast<FT_BitmapGlyph>(shape);
        bitmap.Width = static_cast<int>(drawn->bitmap.width);
        bitmap.Height = static_cast<int>(drawn->bitmap.rows);
        bitmap.Left = drawn->left;
        bitmap.Top = drawn->top;
        bitmap.Coverage.resize(size_t(bitmap.Width) * bitmap.Height);
        // Copied row by row, because FreeType's rows are pitch bytes apart, which may differ from
        // the width.
        for (int y = 0; y < bitmap.Height; ++y)
            std::copy_n(drawn->bitmap.buffer + y * drawn->bitmap.pitch, bitmap.Width,
                        bitmap.Coverage.data() + size_t(y) * bitmap.Width);
    }
    // Frees the bitmap glyph, or the outline if the conversion failed and left it in place.
    FT_Done_Glyph(shape);
    if (blur > 0 && bitmap.Width > 0) Blur(bitmap, blur);
    return bitmap;
}

}  // namespace engine
