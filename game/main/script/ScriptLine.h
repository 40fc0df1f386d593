#pragma once

#include <string>
#include <vector>

// One line of a script: a command and what it needs.
//
//     tap "GUI_CompoundPanel:Root_shop/Shop_item (5)"
//
// Words with blanks stand in quotes. A line that starts with a # is a comment.
struct ScriptLine
{
    explicit ScriptLine(const std::string& text);

    bool isEmpty() const { return command.empty(); }
    // Throws when there are fewer words, with the form that the command has.
    void need(size_t count, const char* form) const;
    // A word as a number from 0 upwards.
    double number(size_t index) const;
    // The words from this one on, with one blank between them.
    std::string rest(size_t index) const;

    std::string text;
    std::string command;
    std::vector<std::string> words;
};
