using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>Counts down to an <see cref="EpochTime"/>, and then looks ready.</summary>
public class TreasureChestPin : Pin
{
    public Text TimeLabel = null!;

    /// <summary>The one is shown when the time has come, the other until then.</summary>
    public SceneObject? ActiveBase, InactiveBase;

    private long secondsShown;

    public override void Init()
    {
        base.Init();
        secondsShown = -1;
        OnUpdate(0);
    }

    protected override void OnUpdate(float seconds)
    {
        var left = (Config.Data as EpochTime)?.GetRemainingSeconds() ?? 0;
        if (left == secondsShown) return;
        secondsShown = left;
        TimeLabel.Content = DateUtils.timeSpanString(left);
        TimeLabel.Object.ActiveSelf = left > 0;
        InactiveBase?.ActiveSelf = left > 0;
        ActiveBase?.ActiveSelf = left == 0;
    }
}
