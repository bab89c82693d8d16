namespace Halvorn.Fennic.Ui.Audio;

/// <summary>Whether a piece of music is coming or going.</summary>
public enum FadeState
{
    None = 0,
    FadingOut = 1,
    FadingIn = 2,
}
