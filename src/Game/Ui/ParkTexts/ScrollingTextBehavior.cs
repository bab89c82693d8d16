/*
 * Moves and fades one floating message. Init must run before the first update; from then on
 * OnUpdate works out text, colour, opacity and rise, and OnLateUpdate applies position and
 * opacity. The object destroys itself when its time is over or when the message's state raises
 * Kill.
 */
using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Kit.Places;

namespace Halvorn.Fennic.Ui.ParkTexts;

/// <summary>Words that rise from a place of the park and fade.</summary>
public class ScrollingTextBehavior : MoveToSceneObject
{
    private IScrollingMessageData message = null!;
    private string? shown;
    private double startTime;
    private float scrolled, opacity = 1;

    public Image Icon = null!;
    public Text Label = null!;

    protected override bool StaysWhole => true;

    public void Init(IScrollingMessageData message)
    {
        this.message = message;
        startTime = World.Clock.Time;
        message.State.Kill += OnKill;
        Icon.Sprite = message.Icon;
        Icon.Object.ActiveSelf = message.Icon is not null;
        Label.Colour = message.StartColor.WithAlpha(255);
    }

    protected override Vector3 GetWorldPosition() => message.State.WorldPosition;

    protected override Vector2 GetScreenSpaceOffset() =>
        base.GetScreenSpaceOffset() + message.FixOffset + new Vector2(0, scrolled);

    protected override void OnUpdate(float seconds)
    {
        // The field starts as null, so the first update fills the label; later ones do so only
        // when the text has changed.
        if (shown != message.State.Text)
        {
            shown = message.State.Text;
            Label.Content = Loca.Exists(shown) ? Loca.Get(shown) : shown;
        }
        // Words without an end neither rise nor fade and stay until Kill.
        if (message.Time <= 0) return;
        var share = (float)(World.Clock.Time - startTime) / message.Time;
        // Stays 0 for the first half, then eases in: a share of 0.75 gives sin(45°) = 0.71, and 1
        // gives 1.
        var faded = MathF.Sin(Math.Clamp(2 * share - 1, 0, 1) * MathF.PI / 2);
        Label.Colour = message.StartColor.Mix(message.EndColor, faded).WithAlpha(255);
        opacity = float.Lerp(message.StartColor.Alpha, message.EndColor.Alpha, faded) / 255;
        scrolled = MathF.Sin(share * MathF.PI / 2) * message.ScrollDistance;
        if (share > 1) Object.Destroy();
    }

    protected override void OnLateUpdate(float seconds)
    {
        UpdatePosition();
        // Switched off, they would never come to their end.
        Object.Find<Element>()!.Alpha = IsInSight ? opacity : 0;
    }

    /// <summary>
    /// Undoes the subscription in Init, or a state that lives longer would hold on to this object.
    /// </summary>
    protected override void OnDestroy() => message.State.Kill -= OnKill;

    private void OnKill(object? sender, EventArgs e) => Object.Destroy();
}
