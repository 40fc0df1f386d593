#pragma once

// The shapes in which an army stands.
enum class FormationType
{
    // A wedge.
    FormationOne,
    // Rows of seven whose wings hang back, or reach forward, or stand in line.
    FormationTwo,
    FormationThree,
    FormationFour,
    // A spearhead of pairs before a wedge: it stands open, and foes who come in are surrounded.
    FormationFive,
    // One that closes in towards the foe, before rows.
    FormationSix,
};
