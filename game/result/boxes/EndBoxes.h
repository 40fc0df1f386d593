#pragma once

#include <array>
#include <cstdint>

enum class EndBoxType
{
    None,
    OneGoid,
    TwoGoid,
    ThreeGoid,
    FiveGoid,
    EightGoid,
    TenGoid,
    Vit,
    SuperSoldier,
    OneCorpsPromote,
    ThreeCorpsPromote,
    openingTenGongjian,
    openingTenyongshi,
    openingFivefashi,
    doubleAttack,
};

// The boxes that one victory leaves behind: what is in them, and what the player gets from them. The contents
// stand in the order of opening, whichever box he picks, so that a key can be paid before it is turned.
class EndBoxes
{
public:
    static constexpr int BoxNumber = 9;
    using List = std::array<EndBoxType, BoxNumber>;
    // The level is the player's next one. A sure content takes one of the places.
    static List Roll(int level, EndBoxType sure = EndBoxType::None);

    enum class Worth
    {
        Plain,
        // By a video.
        Doubled,
    };
    struct Grant
    {
        // Times what the battle has paid.
        int coins = 0;
        int vit = 0;
        // For one kind of troops.
        int levels = 0;
        // Seconds.
        int doubleAttack = 0;
        // What the next battle begins with.
        const char* buff = nullptr;
        int buffValue = 0;
    };
    static Grant GrantOf(EndBoxType box, Worth worth);

    // A box of coins holds some times what the battle has paid.
    EndBoxes(const List& contents, int battleCoins);

    // The content of the first box that is opened, the second…
    EndBoxType Content(int turn) const { return EndBoxList[size_t(turn)]; }
    int64_t CoinsOf(EndBoxType box, Worth worth) const;
    // The kind of the board that gets the levels.
    int PromoteId() const { return promoted; }

    // Pays so many boxes more, as far as there are any.
    void Claim(int count);
    // Adds what the video makes the claimed boxes worth beyond that.
    void ClaimDoubled();
    // Whether that would bring anything.
    bool MayDouble() const;
    // In the claimed boxes.
    int64_t GetAllCoins(Worth worth = Worth::Plain) const;
    // Tells the analytics what the boxes have brought, and how many kinds of videos had a share in it.
    void ReportCoins(Worth worth, int videos) const;

private:
    // What the video adds to a box that is paid.
    static Grant RestOf(EndBoxType box);
    bool MayPay(const Grant& grant) const;
    void Pay(const Grant& grant) const;

    List EndBoxList;
    int battleCoins;
    int promoted;
    int claimed = 0;
};
