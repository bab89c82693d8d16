using System.Collections;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Fennic.Ui.Kit.Buttons;

/// <summary>Clicks the button that it belongs to again and again while it is held and can be used, faster and faster.</summary>
public sealed class ButtonClickDelay : Component, IPressTarget
{
    private const int ClicksPerPace = 4;

    private Routine? clicking;

    /// <summary>Seconds before the first click, and at first between them.</summary>
    public float StartDelay { get; set; } = 0.25f;

    /// <summary>How much shorter the pause gets from pace to pace.</summary>
    public float DelayDecrease { get; set; } = 0.1f;

    public void OnPress(Gesture gesture)
    {
        StopRoutine(clicking);
        if (gesture.Button is PointerButton.Left) clicking = StartRoutine(Click());
    }

    public void OnRelease(Gesture gesture) => StopRoutine(clicking);

    private IEnumerator Click()
    {
        var delay = StartDelay;
        for (var clicks = 1; ; clicks++)
        {
            yield return Wait.Seconds(delay);
            if (Object.Find<Control>() is not { Usable: true } button) yield break;
            button.Click();
            if (delay > DelayDecrease && clicks % ClicksPerPace == 0) delay -= DelayDecrease;
        }
    }
}
