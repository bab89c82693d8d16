/*
 * Shows the seconds left on a site and closes once less than one remains. Init fetches the site
 * and shows its time, OnUpdate compares it in each frame, and DeInit drops the site, after which
 * updates do nothing.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Input.ContextMenus;

namespace Halvorn.Fennic.Input.Construction;

/// <summary>The menu of a building site. It counts down, and closes when the time is over.</summary>
public sealed class ConstructionContextMenu : ParkObjectContextMenu
{
    private EntityConstructionModule? site;
    /// <summary>
    /// The seconds last written, so the text is formatted only when they change.
    /// </summary>
    private long shown;

    public Countdown Time = null!;

    public override void Init()
    {
        base.Init();
        site = Entity.GetModule<EntityConstructionModule>()!;
        Show(site.RemainingSeconds);
    }

    protected override void DeInit()
    {
        base.DeInit();
        site = null;
    }

    protected override void OnUpdate(float seconds)
    {
        if (site is null) return;

        if (site.RemainingSeconds < 1) Close();
        else if (site.RemainingSeconds != shown) Show(site.RemainingSeconds);
    }

    private void Show(long seconds) => Time.Left = DateUtils.timeSpanString(shown = seconds);
}
