/*
 * Shows and hides a panel's child with animator clips and lets its buttons answer while it is
 * open. Hide clears isOpen at once but switches the object off after the exit clip, so taps during
 * that clip do nothing.
 */
#include "game/ui/dialogs/PopupDialog.h"

#include "engine/anim/Animator.h"
#include "game/app/panels/UIBase.h"
#include "game/ui/InputArea.h"

PopupDialog::PopupDialog(UIBase& panel, std::string_view path, Clips clips)
    : object(panel.resource->get(path)), panel(panel), clips(clips)
{
    object.setActive(false);
}

void PopupDialog::Answer(std::string_view button, std::function<void()> answer)
{
    // The handler keeps this pointer, so the dialog must stay at its address while the button can
    // be tapped.
    InputArea::AttachGUIOnClick(object.get(button), [this, answer = std::move(answer)] {
        if (!isOpen || panel.CheckIsLock())
            return;
        UIBase::PlayBtnSound();
        answer();
    });
}

void PopupDialog::Show()
{
    if (isOpen)
        return;
    isOpen = true;
    object.setActive(true);
    object.get<Animator>("").play(clips.enter);
}

void PopupDialog::Hide()
{
    if (!isOpen)
        return;
    isOpen = false;
    Animator& animator = object.get<Animator>("");
    animator.play(clips.exit);
    // It may have been opened again meanwhile.
    Scheduler::get().after(
        animator.clip()->seconds,
        [this] {
            if (!isOpen)
                object.setActive(false);
        },
        &object);
}

void PopupDialog::HideAtOnce()
{
    // Without a test of isOpen, this also cuts short an exit clip that Hide has begun.
    isOpen = false;
    object.setActive(false);
}
