/*
 * Finds one font file among the system's font folders and turns words into placed glyphs. The
 * first call of get does the search and opens the same face twice: with FreeType, which gives the
 * shapes, and with HarfBuzz, which picks and places the glyphs. Shaped words are kept in a map,
 * since the same ones are asked for again and again while texts are laid out. Without the file
 * both handles stay null and every run is empty.
 */
#include "engine/gui/text/Font.h"

#include <filesystem>

#include <ft2build.h>
#include FT_FREETYPE_H
#include <hb.h>

#include "engine/core/Log.h"

namespace engine {

namespace fs = std::filesystem;

static const char* const fileName = "NotoSansCJK-Bold.ttc";
static const char* const familyName = "Noto Sans CJK SC";

// Texts that change all the time would fill the memory otherwise.
static constexpr size_t mostKnownRuns = 4096;

// In the order of the search, so a font in the user's own folder wins over one of the system.
static std::vector<fs::path> fontFolders()
{
    std::vector<fs::path> folders;
    if (const char* home = std::getenv("HOME"))
        folders.push_back(fs::path(home) / ".local/share/fonts");
    const char* listed = std::getenv("XDG_DATA_DIRS");
    std::string shared = listed && *listed ? listed : "/usr/local/share:/usr/share";
    for (size_t from = 0; from <= shared.size();) {
        // The last entry has no colon after it, and min turns npos into the end. "/a:/b" gives
        // "/a/fonts", then "/b/fonts"; from is then 6, past the size of 5, and the loop ends.
        const size_t to = std::min(shared.find(':', from), shared.size());
        folders.push_back(fs::path(shared.substr(from, to - from)) / "fonts");
        from = to + 1;
    }
    return folders;
}

static std::string findFontFile()
{
    constexpr auto options = fs::directory_options::skip_permission_denied;
    std::error_code error;
    // With an error code, a folder that doesn't exist yields the end iterator instead of throwing,
    // and the search goes on with the next one.
    for (const fs::path& folder : fontFolders())
        for (fs::recursive_directory_iterator file(folder, options, error), end; file != end;
             file.increment(error))
            if (file->path().filename() == fileName)
                return file->path().string();
    return {};
}

// The file holds the same characters for several countries.
static FT_Face openFace(const std::string& file)
{
    // Never released, since the face that is returned needs it for as long as it lives.
    static FT_Library library = nullptr;
    if (file.empty() || FT_Init_FreeType(&library))
        return nullptr;
    FT_Face face = nullptr;
    // Opening an index past the last face fails, which ends the loop. Faces of another family are
    // released on the way.
    for (FT_Long index = 0; FT_New_Face(library, file.c_str(), index, &face) == 0; ++index) {
        if (std::strcmp(face->family_name, familyName) == 0)
            return face;
        FT_Done_Face(face);
    }
    return nullptr;
}

Font& Font::get()
{
    static Font font;
    return font;
}

Font::Font()
{
    const std::string file = findFontFile();
    outlines = openFace(file);
    if (!outlines) {
        log::error(std::string("no text can be shown, since the font ") + fileName +
                   " is missing; the package fonts-noto-cjk has it");
        return;
    }

    // Must be the same file and face index as FreeType's: the glyph ids that shaping gives are
    // later used to load shapes from the other face.
    hb_blob_t* blob = hb_blob_create_from_file(file.c_str());
    hb_face_t* face = hb_face_create(blob, unsigned(outlines->face_index));
    shaper = hb_font_create(face);
    // These only drop our own references; the font holds the face, and the face the blob.
    hb_face_destroy(face);
    hb_blob_destroy(blob);
}

const Font::Run& Font::shape(std::string_view word)
{
    // Cleared before the new word goes in, so the returned run outlives this call but perhaps not
    // the next.
    if (known.size() > mostKnownRuns)
        known.clear();
    const auto [place, isNew] = known.try_emplace(std::string(word));
    if (isNew)
        place->second = shapeAnew(word);
    return place->second;
}

Font::Run Font::shapeAnew(std::string_view word) const
{
    Run run;
    if (!shaper)
        return run;

    hb_buffer_t* buffer = hb_buffer_create();
    hb_buffer_add_utf8(buffer, word.data(), int(word.size()), 0, int(word.size()));
    // Takes script and direction from the characters, so the text must be in the buffer before and
    // the shaping come after.
    hb_buffer_guess_segment_properties(buffer);
    hb_shape(shaper, buffer, nullptr, 0);

    unsigned count = 0;
    const hb_glyph_info_t* glyphs = hb_buffer_get_glyph_infos(buffer, &count);
    const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer, &count);
    // A new HarfBuzz font measures in the face's own units. With 1000 of them to the font's size,
    // an advance of 600 becomes 0.6.
    const float unit = 1.0f / float(hb_face_get_upem(hb_font_get_face(shaper)));
    for (unsigned i = 0; i < count; ++i) {
        const vec2 offset(float(places[i].x_offset), float(places[i].y_offset));
        // After shaping, codepoint holds a glyph id and no longer a character. The offset shifts
        // this glyph alone, while the advance moves all that follow: advances of 0.6 and 0.5 put
        // two glyphs at 0 and 0.6, with a width of 1.1.
        run.glyphs.push_back({glyphs[i].codepoint, vec2(run.width, 0) + offset * unit});
        run.width += float(places[i].x_advance) * unit;
    }
    hb_buffer_destroy(buffer);
    return run;
}

} // namespace engine
