using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Guidance.News;
using Halvorn.Fennic.Ui.Popups.Backend;
using SkiaSharp;

namespace Halvorn.Fennic.Integrations.CrossPromotion;

/// <summary>Shows an advertisement over the whole screen. A click on it follows its link.</summary>
public sealed class CrossPromotionNotification : BackendNotification<CrossPromotionNotificationData>
{
    /// <summary>Seconds in which a click was meant for something else.</summary>
    private const double TooSoon = 1;

    private double opened;

    public Image BackgroundTexture = null!;
    public Panel BackgroundColorSprite = null!;

    [Operation]
    public void OnOkay()
    {
        if (World.Clock.Time - opened < TooSoon) return;
        var link = Data.Link;
        Close();
        NewsPopups.ParseLink(link).Follow?.Invoke();
    }

    public override void Open()
    {
        base.Open();
        opened = World.Clock.Time;
    }

    protected override void ProcessData(CrossPromotionNotificationData data)
    {
        BackgroundTexture.Sprite = data.Background;
        BackgroundColorSprite.Style = PanelStyle.Plain(SKColor.TryParse(data.ColorValue, out var colour) ? colour : Theme.Colours.Sand);
    }
}
