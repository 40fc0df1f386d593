#pragma once

// How far the player is with a daily task.
struct TaskRow
{
    // Of the task's button.
    int state = 1;
    int count = 0;
};
