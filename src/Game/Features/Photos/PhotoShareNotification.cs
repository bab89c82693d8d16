using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Photos;

/// <summary>Shows the player his photo before he decides what becomes of it.</summary>
public sealed class PhotoShareNotification : AbstractNotification<PhotoShareNotificationData>
{
    /// <summary>Canvas units. Text and answers have to fit below it.</summary>
    private const float PhotoHeight = 360, Margin = 8;

    private bool answered;

    public Image Screenshot = null!, Speaker = null!;

    /// <summary>Frames the photo.</summary>
    public Element Mask = null!;

    public Text HelpText = null!;

    protected override void ProcessData(PhotoShareNotificationData data)
    {
        answered = false;
        if (data.Sprite is not { Size: var size } photo) return;
        Mask.Size = new(MathF.Round(size.X / size.Y * PhotoHeight) + 2 * Margin, PhotoHeight + 2 * Margin);
        (Screenshot.Sprite, HelpText.Content) = (photo, data.HelpText);
        Speaker.ShowIcon(data.ShowAdvisorSpeaker ? Icons.ADVISOR_SMALL : Icons.PHOTOGRAPHER);
    }

    protected override void RegisterButton(NotificationButton button, Control widget)
    {
        base.RegisterButton(button, widget);
        widget.Clicked += () => answered = true;
    }

    /// <summary>Whoever has taken the photo learns that the player has only put it away.</summary>
    protected override void OnClosed()
    {
        base.OnClosed();
        if (!answered) Bus.Publish(new PhotoUiCloseMessage(this));
    }
}
