/*
 * Reads a picture's size, margins and detail from the root of its SVG, and later draws the kept
 * text into plain pixel rows. The constructor checks the numbers that columns, rows and draw rely
 * on.
 */
#include "tools/pack/pictures/Picture.h"

#include <cmath>
#include <memory>
#include <sstream>

#include <cairo.h>
#include <librsvg/rsvg.h>

Picture::Picture(std::string name, const XmlFile& drawing) : name(std::move(name)), svg(drawing.source.text)
{
    const pugi::xml_node root = drawing.root();
    double x = 0, y = 0;
    std::istringstream view(root.attribute("viewBox").value());
    // Without a viewBox nothing is read and both sizes stay 0, so width and height must come from
    // their own attributes. Where both are given, those attributes win.
    view >> x >> y >> width >> height;
    width = root.attribute("width").as_double(width);
    height = root.attribute("height").as_double(height);
    detail = root.attribute("data-detail").as_double(1);
    std::istringstream margins(root.attribute("data-border").value());
    // Margins that aren't given stay 0: "8 4" sets left and top only.
    for (double& margin : border)
        margins >> margin;

    if (root.name() != std::string("svg"))
        drawing.fault(root, "a picture begins with <svg>");
    if (width <= 0 || height <= 0 || detail <= 0)
        drawing.fault(root, "a picture needs a width and a height, or a viewBox");
    if (border[0] + border[2] > width || border[1] + border[3] > height)
        drawing.fault(root, "the margins are larger than the picture");
}

int Picture::columns() const
{
    // Rounded up, so that a part of a pixel still has room: a width of 101 with a detail of 0.5
    // gives 50.5 and so 51 columns.
    return int(std::ceil(width * detail));
}

int Picture::rows() const
{
    return int(std::ceil(height * detail));
}

std::string Picture::draw() const
{
    GError* problem = nullptr;
    const std::unique_ptr<RsvgHandle, decltype(&g_object_unref)> drawing(
        rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(svg.data()), svg.size(), &problem),
        g_object_unref);
    const std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)> surface(
        cairo_image_surface_create(CAIRO_FORMAT_ARGB32, columns(), rows()), cairo_surface_destroy);
    const std::unique_ptr<cairo_t, decltype(&cairo_destroy)> pen(cairo_create(surface.get()), cairo_destroy);

    // Each way by its own factor: a backdrop that keeps its shape would leave a strip of its pixels bare.
    cairo_scale(pen.get(), columns() / double(width), rows() / double(height));
    const RsvgRectangle whole{0, 0, double(width), double(height)};
    // If the text couldn't be loaded, rendering isn't tried, and problem still holds the reason
    // from loading.
    if (!drawing || !rsvg_handle_render_document(drawing.get(), pen.get(), &whole, &problem)) {
        const std::string reason = problem ? problem->message : "can't be drawn";
        g_clear_error(&problem);
        throw std::runtime_error("picture \"" + name + "\": " + reason);
    }

    // cairo may hold back drawing until the flush, so it comes before the pixels are read.
    cairo_surface_flush(surface.get());
    const auto* pixels = reinterpret_cast<const char*>(cairo_image_surface_get_data(surface.get()));
    // A row of the surface can be longer than its pixels. Only columns() * 4 bytes of each are
    // taken, which leaves no gaps between the rows of the result.
    const size_t line = size_t(columns()) * 4;
    std::string result;
    for (int row = 0; row < rows(); ++row)
        result.append(pixels + row * cairo_image_surface_get_stride(surface.get()), line);
    return result;
}
