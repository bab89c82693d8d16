/*
 * Shows a sticker's icon and, on a click, sends the icon's name last given to SetData through
 * Object.Call to the SendStickerClicked operation of the board's window.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Board;

/// <summary>A sticker that the player can put up.</summary>
public sealed class GuildStickerSelectionViewModel : ViewModelBehavior
{
    private string icon = "";

    public Image StickerImage = null!;

    public void SetData(string icon)
    {
        this.icon = icon;
        StickerImage.ShowIcon(icon);
    }

    [Operation]
    public void OnClick() => Object.Call(nameof(GuildNotificationWindow.SendStickerClicked), icon);
}
