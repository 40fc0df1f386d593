#pragma once

// The shapes in which an army stands.
enum class FormationType
{
    FormationOne,
    FormationTwo,
    FormationThree,
    FormationFour,
    FormationFive,
    FormationSix,
};
