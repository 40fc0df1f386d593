#pragma once

#include <pugixml.hpp>

#include "tools/pack/Source.h"

// A template, a part or a picture, read and ready to be walked.
struct XmlFile
{
    explicit XmlFile(Source text) : source(std::move(text))
    {
        const auto result = document.load_buffer(source.text.data(), source.text.size());
        if (!result)
            source.fault(size_t(result.offset), result.description());
    }

    pugi::xml_node root() const { return document.document_element(); }

    [[noreturn]] void fault(pugi::xml_node node, const std::string& what) const
    {
        source.fault(size_t(std::max<ptrdiff_t>(node.offset_debug(), 0)), what);
    }

    Source source;
    pugi::xml_document document;
};
