#pragma once

class BoardHost;

namespace engine {
class Object;
}

// The recycle bin, which buys the cards that are dropped on it.
class SlideJudgeRecycle
{
public:
    SlideJudgeRecycle(engine::Object& root, BoardHost& host);

    // The finger is over it.
    bool isEnterItem() const { return hasFinger; }
    void RecycleItem(int slot) const;
    void Shake() const;

private:
    void Hover(bool isOver);

    engine::Object& root;
    BoardHost& host;
    bool hasFinger = false;
};
