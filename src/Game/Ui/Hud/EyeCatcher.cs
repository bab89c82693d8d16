using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>The base of buttons over the park that are only there now and then, and count down until they go.</summary>
public abstract class EyeCatcher : ViewModelBehavior
{
    /// <summary>It is switched off and on while this goes on looking.</summary>
    public EventButton Button = null!;

    protected abstract bool MayShow { get; }

    /// <summary>None if nothing runs out.</summary>
    protected virtual long? SecondsLeft => null;

    [Operation]
    public abstract void OnClick();

    protected override void Init()
    {
        base.Init();
        StartTimer(1);
    }

    protected override void OnTimerTick()
    {
        // It is there before the player is, and while the game starts afresh.
        var (shown, before) = (Services.GetService<IGameConstants>().constantsReceived && MayShow, Button.Object.ActiveSelf);
        Button.Object.ActiveSelf = shown;
        if (shown) Button.Left = SecondsLeft is { } left ? DateUtils.timeSpanString(left) : "";
        if (shown != before) Bus.Publish(new ToggleEyeCatcherMessage(this, shown));
    }
}
