using System.Collections;
using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Guidance.News;
using Halvorn.Fennic.Ui.Popups.Backend;
using SkiaSharp;

namespace Halvorn.Fennic.Integrations.CrossPromotion;

/// <summary>Shows an advertisement over the whole screen. A click on it follows its link.</summary>
public sealed class CrossPromotionNotification : BackendNotification<CrossPromotionNotificationData>
{
    /// <summary>Seconds in which a click was meant for something else.</summary>
    private const double TooSoon = 1;

    /// <summary>Room around the picture, so that the button on its corner is on the screen.</summary>
    private const float Margin = 12;

    private bool mayClickBackground;

    public Image BackgroundTexture = null!;
    public Panel BackgroundColorSprite = null!;

    [Operation]
    public void OnOkay()
    {
        if (!mayClickBackground) return;
        var link = Data.Link;
        Close();
        NewsPopups.ParseLink(link).Follow?.Invoke();
    }

    public override void Open()
    {
        base.Open();
        mayClickBackground = false;
        HideButtons();
        StartRoutine(EnableButtonClick());
    }

    protected override void ProcessData(CrossPromotionNotificationData data)
    {
        BackgroundTexture.Sprite = data.Background;
        BackgroundColorSprite.Style = PanelStyle.Plain(SKColor.TryParse(data.ColorValue, out var colour) ? colour : Theme.Colours.Sand);
    }

    protected override void OnUpdate(float seconds)
    {
        BackgroundColorSprite.Alpha = Frame.Alpha;
        Frame.Size = SizeIn(new(BackgroundColorSprite.Width, BackgroundColorSprite.Height), Data.Background.Size);
    }

    /// <summary>As large as a picture can be shown on a canvas, in whole units.</summary>
    private static Vector2 SizeIn(Vector2 canvas, Vector2 picture)
    {
        var scale = MathF.Min((canvas.X - 2 * Margin) / picture.X, (canvas.Y - 2 * Margin) / picture.Y);
        return new(MathF.Floor(picture.X * scale), MathF.Floor(picture.Y * scale));
    }

    private IEnumerator EnableButtonClick()
    {
        yield return Wait.Seconds(TooSoon);
        mayClickBackground = true;
        ShowButtons();
    }
}
