/*
 * Lets states write their calls into one string, which shows the order of init, enter and exit.
 */
#include "game/app/dormant/FsmMachine.h"

#include "tests/Common.h"

TEST(FsmMachine, ChangesBetweenTheStatesThatItKnows)
{
    struct Noting : FsmState
    {
        explicit Noting(std::string& story, char name) : story(story), name(name) {}
        void Init() override { story += '+'; }
        void OnEnter() override { story += name; }
        void OnExit() override { story += '-'; }
        std::string& story;
        char name;
    };
    std::string story;
    FsmMachine machine;
    machine.Register("a", std::make_unique<Noting>(story, 'a'));
    // The name is taken: the first state stays, and this one is not even initialised.
    machine.Register("a", std::make_unique<Noting>(story, 'x'));
    machine.Register("b", std::make_unique<Noting>(story, 'b'));
    // The unknown "c" changes nothing, but "b" to "b" leaves and enters again.
    for (const char* const name : {"a", "b", "c", "b"})
        machine.ChangeState(name);
    EXPECT_EQ(story, "++a-b-b");
}
