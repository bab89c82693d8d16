/*
 * Translates SDL's key codes and modifier bits into the engine's Key and Modifiers values.
 * WindowEvents calls Named and Held together for each key event, whether the key goes down or up.
 */
using Halvorn.Engine.Input;
using SDL;

namespace Halvorn.Engine.Windowing;

/// <summary>The system's names of the keys, in ours.</summary>
internal static class Keys
{
    /// <summary>
    /// Letters, digits and function keys are mapped by their distance from the first of their run:
    /// SDLK_C lies 2 above SDLK_A and becomes Key.A + 2. So Key has to keep these three runs
    /// unbroken and in order. A code that is not listed becomes Key.Other, not an error.
    /// </summary>
    public static Key Named(SDL_Keycode code) => code switch
    {
        >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z => Key.A + (int)(code - SDL_Keycode.SDLK_A),
        >= SDL_Keycode.SDLK_0 and <= SDL_Keycode.SDLK_9 => Key.Digit0 + (int)(code - SDL_Keycode.SDLK_0),
        >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F12 => Key.F1 + (int)(code - SDL_Keycode.SDLK_F1),
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_PAGEUP => Key.PageUp,
        SDL_Keycode.SDLK_PAGEDOWN => Key.PageDown,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_ESCAPE => Key.Escape,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        // On many keyboards the plus is above the equals sign, and nobody holds shift to zoom.
        SDL_Keycode.SDLK_PLUS or SDL_Keycode.SDLK_EQUALS or SDL_Keycode.SDLK_KP_PLUS => Key.Plus,
        SDL_Keycode.SDLK_MINUS or SDL_Keycode.SDLK_KP_MINUS => Key.Minus,
        SDL_Keycode.SDLK_AC_BACK => Key.Back,
        _ => Key.Other,
    };

    public static Modifiers Held(SDL_Keymod mod) =>
        (Any(mod, SDL_Keymod.SDL_KMOD_SHIFT) ? Modifiers.Shift : 0)
        | (Any(mod, SDL_Keymod.SDL_KMOD_CTRL) ? Modifiers.Control : 0)
        | (Any(mod, SDL_Keymod.SDL_KMOD_ALT) ? Modifiers.Alt : 0)
        | (Any(mod, SDL_Keymod.SDL_KMOD_GUI) ? Modifiers.Command : 0);

    /// <summary>
    /// SDL's masks for shift and the like join the left and the right key, so one shared bit is
    /// enough.
    /// </summary>
    private static bool Any(SDL_Keymod mod, SDL_Keymod wanted) => (mod & wanted) != 0;
}
