using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Friends.Slots;

/// <summary>Shows the animal that stands for a player.</summary>
public static class Portraits
{
    private const string Nobody = "icon_card_dummy";

    /// <param name="image">Where it is shown.</param>
    /// <param name="avatarId">Empty for somebody who has chosen none.</param>
    public static void ShowPortrait(this Image image, string? avatarId) =>
        image.ShowIcon(string.IsNullOrEmpty(avatarId) ? Nobody : avatarId);
}
