/*
 * Writes name and layer once in Init, then lets OnUpdate follow the remaining seconds. The field
 * timed is both the source of the countdown and its switch: it is null if no layer was under work
 * when the menu was set up, or once the timer has been stopped.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Input.ContextMenus;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>The menu of debris: what it is, how many layers are left, and how long the one under work still takes.</summary>
public class DebrisContextMenu : ContextMenuBase
{
    private DebrisDataProvider? timed;
    private long shown;

    public Text Name = null!;
    public new Text Layer = null!;
    public Countdown TimerContainer = null!;

    public override bool UseOverlay => false;

    public override void Init()
    {
        base.Init();
        var debris = Entity.GetModule<DebrisDataProvider>()!;
        Name.Content = Loca.Get($"{debris.TemplateName.ToLowerInvariant()}_name");
        Layer.Content = $"{Loca.Get("debris_context_menu_layer")}: {debris.Data.Layer}";
        timed = debris.Data.Time is null ? null : debris;
        TimerContainer.Object.ActiveSelf = timed is not null;
        Show(debris.RemainingSeconds);
    }

    public void StopTimer() => timed = null;

    protected override void DeInit()
    {
        base.DeInit();
        StopTimer();
    }

    protected override void OnUpdate(float seconds)
    {
        // A null timed fails the pattern, so a stopped timer leaves the text alone; otherwise it
        // is written only when the number of seconds has changed.
        if (timed?.RemainingSeconds is { } left && left != shown) Show(left);
    }

    private void Show(long seconds) => TimerContainer.Left = DateUtils.timeSpanString(shown = seconds);
}
