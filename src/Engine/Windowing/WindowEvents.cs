/*
 * Empties SDL's event queue and turns each event of interest into a post to InputState, a call to
 * Lifecycle or a new measurement of the Window. Read is the way in: it first brings SDL's text
 * input in line with the current text field, then passes the events to Take one by one, whose
 * overloads deal with buttons, the wheel and fingers. Positions leave here in pixels from the
 * lower left corner. The list of fingers and the typing flag last from one Read to the next.
 */
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Input;
using SDL;
using static SDL.SDL3;

namespace Halvorn.Engine.Windowing;

/// <summary>Reads what the system reports about the window and the player's hands, and hands it on in the engine's own words.</summary>
internal sealed unsafe class WindowEvents(Window window, InputState input, Lifecycle lifecycle)
{
    /// <summary>
    /// A finger's index here plus 1 is its pointer number; default marks a free place. Places are
    /// not removed, since that would renumber the fingers behind them.
    /// </summary>
    private readonly List<SDL_FingerID> fingers = [];
    /// <summary>
    /// Whether the last Read found a text field, so that text input is started and stopped only
    /// when this changes.
    /// </summary>
    private bool typing;

    public void Read()
    {
        FollowTextField();
        SDL_Event happened;
        while (SDL_PollEvent(&happened)) Take(happened);
        // The loss is noted by the X11 error handler and not through this queue, so it is asked
        // for separately.
        if (XDisplay.WindowLost) lifecycle.Quit();
    }

    private void Take(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                // The mouse is pointer 0, which fingers never get.
                input.Post(new PointerEvent(0, PointerPhase.Move, window.ToPixels(happened.motion.x, happened.motion.y)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                Take(happened.button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Take(happened.wheel);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN: Take(happened.tfinger, PointerPhase.Down); break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION: Take(happened.tfinger, PointerPhase.Move); break;
            case SDL_EventType.SDL_EVENT_FINGER_UP: Take(happened.tfinger, PointerPhase.Up); break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED: Take(happened.tfinger, PointerPhase.Cancel); break;

            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                input.Post(new KeyEvent(Keys.Named(happened.key.key), happened.key.down, happened.key.repeat, Keys.Held(happened.key.mod)));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                input.Post(new TextEvent(happened.text.GetText() ?? ""));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                // SDL may report a negative start when it knows none; that counts as 0.
                input.Post(new TextEvent(happened.edit.GetText() ?? "", Composing: true, Math.Max(0, happened.edit.start)));
                break;

            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                window.Measure();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED: lifecycle.Focus(true); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: lifecycle.Focus(false); break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_DID_ENTER_BACKGROUND: lifecycle.Pause(true); break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_DID_ENTER_FOREGROUND: lifecycle.Pause(false); break;
            case SDL_EventType.SDL_EVENT_DROP_TEXT or SDL_EventType.SDL_EVENT_DROP_FILE:
                // For a dropped file this is its path.
                lifecycle.OpenLink(PtrToStringUTF8(happened.drop.data) ?? "");
                break;
            case SDL_EventType.SDL_EVENT_LOW_MEMORY: lifecycle.RunLow(); break;
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED or SDL_EventType.SDL_EVENT_TERMINATING:
                lifecycle.Quit();
                break;
        }
    }

    private void Take(SDL_MouseButtonEvent button)
    {
        PointerButton? named = button.Button switch
        {
            SDLButton.SDL_BUTTON_LEFT => PointerButton.Left,
            SDLButton.SDL_BUTTON_RIGHT => PointerButton.Right,
            SDLButton.SDL_BUTTON_MIDDLE => PointerButton.Middle,
            _ => null,
        };
        // Other buttons, such as those at the side of a mouse, are dropped.
        if (named is not { } known) return;
        input.Post(new PointerEvent(0, button.down ? PointerPhase.Down : PointerPhase.Up, window.ToPixels(button.x, button.y), known));
    }

    /// <summary>The player has told the system which way things scroll, and it counts the steps accordingly.</summary>
    private void Take(SDL_MouseWheelEvent wheel) =>
        input.Post(new WheelEvent(window.ToPixels(wheel.mouse_x, wheel.mouse_y), new(wheel.x, wheel.y)));

    private void Take(SDL_TouchFingerEvent finger, PointerPhase phase)
    {
        // The system numbers fingers as it likes; ours count from 1, and the lowest free one is next.
        var place = fingers.IndexOf(finger.fingerID);
        if (place < 0)
        {
            // Motion or lifting of a finger whose touch was not seen, or has already ended, is
            // ignored.
            if (phase is not PointerPhase.Down) return;
            // With two fingers down as 1 and 2, lifting the first frees place 0: the next finger
            // becomes 1 again, while the other stays 2.
            place = fingers.IndexOf(default);
            if (place < 0)
            {
                place = fingers.Count;
                fingers.Add(default);
            }
            fingers[place] = finger.fingerID;
        }
        else if (phase is PointerPhase.Up or PointerPhase.Cancel) fingers[place] = default;
        // SDL gives finger positions as fractions of the window, so they are multiplied by its
        // size in pixels and need no Density. At a height of 720, a y of 0.25 becomes 720 - 1 -
        // 180 = 539. The place is still known here even if it was freed just above, so the lifting
        // carries the right number.
        input.Post(new PointerEvent(place + 1, phase, new(finger.x * window.Width, window.Height - 1 - finger.y * window.Height)));
    }

    /// <summary>The system offers input methods and screen keyboards only while a text is being entered.</summary>
    private void FollowTextField()
    {
        if (input.TextField is { } field)
        {
            // The field is in pixels, SDL wants window units: at a Density of 2, a Left of 300
            // becomes 150. It is sent at each Read, so that the input method follows a field that
            // moves.
            var area = new SDL_Rect
            {
                x = (int)(field.Left / window.Density), y = (int)(field.Top / window.Density),
                w = (int)(field.Width / window.Density), h = (int)(field.Height / window.Density),
            };
            SDL_SetTextInputArea(window.Handle, &area, 0);
            if (!typing) SDL_StartTextInput(window.Handle);
        }
        else if (typing) SDL_StopTextInput(window.Handle);
        typing = input.TextField is not null;
    }
}
