using Halvorn.Engine.Canvas.Drawing;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>A section of the credits. It shows whichever of its parts it has.</summary>
public sealed record CreditsPage(Sprite? Sprite, string? Title = null, string? Text = null)
{
    public CreditsPage(string title, string text) : this(null, title, text) { }
}
