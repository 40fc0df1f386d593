#pragma once

struct BuffDate;

namespace engine {
class Object;
}

// What a card tells of its buff.
enum class EndLessBuffType
{
    // What one more of it does.
    eNormalBuff,
    // How many the player has, and what they do together.
    eHaveBuff,
    // Its category.
    eInfoBuff,
};

// A card that shows one buff, in a choice, the skill books or the summary. Its object is a "buff-card".
class EndLessItem
{
public:
    explicit EndLessItem(engine::Object& card) : card(card) {}

    void UpdateBuffDate(const BuffDate& buff, EndLessBuffType type) const;

    engine::Object& card;
};
