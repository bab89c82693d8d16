namespace Halvorn.Fennic.Ui.Audio;

public enum FadeState
{
    None = 0,
    FadingOut = 1,
    FadingIn = 2,
}
