#pragma once

#include <cstdint>
#include <vector>

namespace engine {

// The picture that holds every glyph in use: one byte of coverage a pixel, first row at the top. Whoever
// draws it copies the changed rows to the GPU and calls markCopied.
class GlyphPage
{
public:
    static constexpr int width = 2048;
    static constexpr int height = 2048;

    const uint8_t* row(int y) const { return pixels.data() + size_t(y) * width; }
    uint8_t* row(int y) { return pixels.data() + size_t(y) * width; }

    // Glyphs are sampled a little beyond their edges, so nothing old may stay there.
    void clear();

    // Changed rows: from the first up to, but not including, the last. Equal when nothing changed.
    int firstChanged() const { return changedFrom; }
    int lastChanged() const { return changedTo; }
    void markChanged(int from, int to);
    void markCopied() const { changedFrom = changedTo = 0; }

private:
    std::vector<uint8_t> pixels = std::vector<uint8_t>(size_t(width) * height);
    mutable int changedFrom = 0;
    mutable int changedTo = height;
};

} // namespace engine
