/*
 * Packs pictures onto PNG sheets and describes each picture as a sprite. Atlas::make() sorts the
 * pictures and divides them among sheets, and drawOnce() asks the cache for each sheet, giving it
 * draw() as the way to make one. draw() draws each different look once, gets the cells from
 * layOut(), copies the pixels to a Sheet and writes an entry for every picture, also for those
 * that share a drawing. Cells include the gutter on all sides, so put() and entry() work from a
 * corner that lies one gutter further in.
 */
#include "tools/pack/pictures/Atlas.h"

#include <algorithm>
#include <cstring>
#include <map>
#include <memory>
#include <stdexcept>

#include <cairo.h>
#include <png.h>

#include "tools/pack/Parallel.h"
#include "tools/pack/pictures/Layout.h"

namespace {

// Each picture's outermost pixels are repeated so far around it: neighbours never shine through when it is
// drawn smaller.
constexpr int gutter = 2;

// A drawing on the sheet. Pictures that look the same share one.
struct Drawn
{
    // Points into the list given to draw(), which has to stay unchanged while the drawings are in
    // use.
    const Picture* picture;
    std::string pixels;
};

// Owns a cairo surface of four bytes a pixel, which starts out transparent and is written to
// directly.
class Sheet
{
public:
    Sheet(int width, int height)
        : surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height), cairo_surface_destroy)
    {
    }

    void put(const Drawn& drawn, int left, int top)
    {
        // The corner is that of the picture without its gutter, so the sheet must have room for
        // two more pixels on each side.
        const int columns = drawn.picture->columns(), rows = drawn.picture->rows();
        unsigned char* sheet = cairo_image_surface_get_data(surface.get());
        const long line = cairo_image_surface_get_stride(surface.get());
        for (int y = -gutter; y < rows + gutter; ++y) {
            // Clamping repeats the edge: rows -2, -1 and 0 all copy row 0. The drawing's rows
            // follow each other without gaps, while the sheet's are a stride apart.
            const char* from = drawn.pixels.data() + long(std::clamp(y, 0, rows - 1)) * columns * 4;
            for (int x = -gutter; x < columns + gutter; ++x)
                std::memcpy(sheet + (top + y) * line + (left + x) * 4L,
                            from + std::clamp(x, 0, columns - 1) * 4L, 4);
        }
    }

    std::string png()
    {
        png_image image{};
        image.version = PNG_IMAGE_VERSION;
        image.width = png_uint_32(cairo_image_surface_get_width(surface.get()));
        image.height = png_uint_32(cairo_image_surface_get_height(surface.get()));
        // Cairo keeps a pixel as one 32-bit word, whose bytes lie in memory as blue, green, red,
        // alpha on little-endian machines.
        image.format = PNG_FORMAT_BGRA;
        // Without the filters for photographs: flat drawings get no larger, and the game reads them in half
        // the time.
        image.flags = PNG_IMAGE_FLAG_FAST;

        const std::string pixels = straightPixels();
        // Room for the largest PNG that such an image can give; the call then sets size to the
        // real length, and the rest is cut off.
        std::string bytes(PNG_IMAGE_PNG_SIZE_MAX(image), '\0');
        png_alloc_size_t size = bytes.size();
        // The row stride of 0 means rows without gaps, which holds for cairo's four-byte pixels.
        if (!png_image_write_to_memory(&image, bytes.data(), &size, 0, pixels.data(), 0, nullptr))
            throw std::runtime_error(std::string("no atlas: ") + image.message);
        bytes.resize(size);
        return bytes;
    }

private:
    // Cairo's colours are multiplied by their alpha.
    std::string straightPixels()
    {
        const unsigned char* from = cairo_image_surface_get_data(surface.get());
        std::string pixels(from, from + cairo_image_surface_get_stride(surface.get()) *
                                            long(cairo_image_surface_get_height(surface.get())));
        // Half of alpha is added to round to the nearest: a channel of 64 with alpha 128 becomes
        // (16320 + 64) / 128 = 128. Where alpha is 0 there is nothing to divide by, and the pixel
        // stays as it is.
        for (size_t i = 0; i < pixels.size(); i += 4)
            if (const unsigned alpha = from[i + 3])
                for (size_t channel = i; channel < i + 3; ++channel)
                    pixels[channel] = char((from[channel] * 255u + alpha / 2) / alpha);
        return pixels;
    }

    std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)> surface;
};

std::string looks(const Picture& picture)
{
    // Name and border are left out, as they don't change the pixels: pictures that differ only in
    // these share a drawing.
    return std::to_string(picture.width) + " " + std::to_string(picture.height) + " " +
           std::to_string(picture.detail) + picture.svg;
}

nlohmann::json entry(const Picture& picture, const std::string& texture, const Cell& cell, const Cell& sheet)
{
    // As doubles, so that the divisions keep their fractions. In a cell at x 0 on a sheet 256
    // wide, a picture of 60 columns reaches from 2 / 256 to 62 / 256.
    const double left = cell.x + gutter, top = cell.y + gutter;
    return {{"name", picture.name},
            {"type", "sprite"},
            {"texture", texture},
            {"uv",
             {left / sheet.width, top / sheet.height, (left + picture.columns()) / sheet.width,
              (top + picture.rows()) / sheet.height}},
            {"size", {picture.width, picture.height}},
            {"border", picture.border}};
}

Atlas draw(const std::string& texture, const std::vector<Picture>& pictures)
{
    std::vector<Drawn> drawings;
    std::map<std::string, size_t> known;
    std::vector<size_t> drawingOf;
    for (const Picture& picture : pictures) {
        // For looks A, B, A there are two drawings, and drawingOf becomes 0, 1, 0.
        const auto [place, isNew] = known.emplace(looks(picture), drawings.size());
        if (isNew)
            drawings.push_back({&picture, ""});
        drawingOf.push_back(place->second);
    }

    // The list no longer grows and each index writes to its own element, so these writes need no
    // lock.
    inParallel(drawings.size(), [&](size_t i) { drawings[i].pixels = drawings[i].picture->draw(); });

    std::vector<Cell> cells;
    // cells[i] belongs to drawings[i], before and after layOut() gives the cells their places.
    for (const Drawn& drawn : drawings)
        cells.push_back({drawn.picture->columns() + 2 * gutter, drawn.picture->rows() + 2 * gutter});
    const Cell size = layOut(cells);

    Sheet sheet(size.width, size.height);
    for (size_t i = 0; i < drawings.size(); ++i)
        sheet.put(drawings[i], cells[i].x + gutter, cells[i].y + gutter);

    Atlas atlas{texture, sheet.png(), nlohmann::json::array()};
    for (size_t i = 0; i < pictures.size(); ++i)
        atlas.sprites.push_back(entry(pictures[i], texture, cells[drawingOf[i]], size));
    return atlas;
}

Atlas drawOnce(const std::string& texture, const std::vector<Picture>& pictures, Cache& cache)
{
    // Whatever changes the sheet or its entries has to be in this text, since the cache is asked
    // with it; otherwise an old atlas could be taken for the new one.
    std::string madeFrom = "atlas 3 " + texture;
    for (const Picture& picture : pictures)
        madeFrom += "\n" + picture.name + nlohmann::json(picture.border).dump() + looks(picture);

    // The entries are one line, then comes the picture.
    const std::string made = cache.get(madeFrom, [&] {
        const Atlas atlas = draw(texture, pictures);
        return atlas.sprites.dump() + "\n" + atlas.png;
    });
    // dump() without an indent writes no line breaks and escapes those in names, so the first one
    // ends the entries, even though the PNG's bytes may hold more.
    const size_t end = made.find('\n');
    return {texture, made.substr(end + 1), nlohmann::json::parse(made.substr(0, end))};
}

} // namespace

std::vector<Atlas> Atlas::make(const std::string& name, std::vector<Picture> pictures, Cache& cache)
{
    constexpr int fullSheet = 1 << 20;
    const auto pixels = [](const Picture& picture) { return picture.columns() * picture.rows(); };
    // Pictures with equally many pixels keep their order, so the same list gives the same sheets
    // and the same texts for the cache.
    std::stable_sort(pictures.begin(), pictures.end(),
                     [&](const Picture& a, const Picture& b) { return pixels(a) < pixels(b); });

    std::vector<Atlas> sheets;
    for (auto first = pictures.begin(), last = first; first != pictures.end(); first = last) {
        // A sheet takes at least one picture, so the outer loop moves on. The picture that reaches
        // the limit of 1048576 pixels still goes on it: 600000 and 700000 share a sheet.
        for (int filled = 0; last != pictures.end() && filled < fullSheet; ++last)
            filled += pixels(*last);
        // With the name "ui" the sheets are "ui", "ui2", "ui3" and so on.
        const std::string number = sheets.empty() ? "" : std::to_string(sheets.size() + 1);
        sheets.push_back(drawOnce(name + number, {first, last}, cache));
    }
    return sheets;
}
