#pragma once

// Endless runs cost a ticket each. A run that was left goes on without another one.
class EndlessTickets
{
public:
    static constexpr int MaxTicket = 3;

    static int Owned();
    static void Add(int count);

    // Starts the hourly ticket's clock, the first time.
    static void InitialEndlessTicket();
    // With network time: one for each whole hour, and all of them on a new day.
    static void SendTicketHourly();
    static void AddTicketDay();

    static bool IsRunOpen();
    // Takes the ticket of a new run and counts it for the day; false when a paid one is still open.
    static bool BeginRun();
    // The run that was begun last can't be played: whoever has paid for it gets his ticket back.
    static void TakeBackRun();
    // The run was paid for after the last boss fell, and so has no claim to a boss's buffs.
    static bool mIsEndLessGameOver();
    static void BossBeaten();
    // It is lost or given up, and the next one costs a ticket.
    static void EndRun();
    // Has the player's phone tell him when he has all tickets again.
    static void PushWhenFull();
};
