#pragma once

// What flies to its counter.
enum class FlyType
{
    eCoin,
    eVit,
    eTicket,
};

constexpr int FlyTypeCount = int(FlyType::eTicket) + 1;
