using System.Collections;
using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Text;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Guidance.News;
using Halvorn.Fennic.Ui.Popups.Backend;

namespace Halvorn.Fennic.Integrations.CrossPromotion;

/// <summary>Shows an advertisement over the whole screen. A click on it follows its link.</summary>
public sealed class CrossPromotionNotification : BackendNotification<CrossPromotionNotificationData>
{
    /// <summary>Seconds in which a click was meant for something else.</summary>
    private const double TooSoon = 1;

    /// <summary>How far the buttons are from the edges of what is to be seen of the picture.</summary>
    private static readonly Vector2 CloseInset = new(40), ButtonsInset = new(0, 24);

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
        BackgroundColorSprite.Style = PanelStyle.Plain(Colours.Read(data.ColorValue) ?? Theme.Colours.Sand);
    }

    protected override void OnUpdate(float seconds)
    {
        BackgroundColorSprite.Alpha = Frame.Alpha;
        var canvas = new Vector2(BackgroundColorSprite.Width, BackgroundColorSprite.Height);
        Frame.Size = SizeOn(canvas, Data.Background.Size);
        var outside = Vector2.Max(Frame.Size - canvas, Vector2.Zero) / 2;
        Frame.CloseInset = CloseInset + outside;
        ButtonGroup!.Position = ButtonsInset with { Y = ButtonsInset.Y + outside.Y };
    }

    /// <summary>As wide as a high canvas, as high as a wide one. What doesn't fit the other way is outside.</summary>
    private static Vector2 SizeOn(Vector2 canvas, Vector2 picture)
    {
        var (width, height) = (MathF.Floor(canvas.X), MathF.Floor(canvas.Y));
        return canvas.X < canvas.Y ? new(width, width * picture.Y / picture.X) : new(height * picture.X / picture.Y, height);
    }

    private IEnumerator EnableButtonClick()
    {
        yield return Wait.Seconds(TooSoon);
        mayClickBackground = true;
        ShowButtons();
    }
}
