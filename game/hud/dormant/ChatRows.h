#pragma once

#include <deque>
#include <string>

namespace engine {
class Object;
}

// The last lines of a conversation, at the side of the screen: the newest at the bottom, the player's own on
// the right.
class ChatRows
{
public:
    enum class Speaker
    {
        Other,
        Self,
    };

    explicit ChatRows(engine::Object& content) : mChatRoot(content) {}

    void ShowChatItem(Speaker speaker, const std::string& icon, const std::string& chat);
    // One after the other, the oldest first.
    void Close();

private:
    engine::Object* FreeRow(Speaker speaker) const;
    void FadeOldest(float delay);

    engine::Object& mChatRoot;
    // Oldest first, without those that fade.
    std::deque<engine::Object*> mCurList;
};
