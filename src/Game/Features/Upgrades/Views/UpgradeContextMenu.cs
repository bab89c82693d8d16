/*
 * Shows the stage and the remaining time of a building's upgrade. Init fetches the module and
 * paints once, OnUpdate repeats the painting, and DeInit drops the module, after which UpdateTime
 * does nothing.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Buildings;

namespace Halvorn.Fennic.Features.Upgrades.Views;

/// <summary>The menu of something that is being upgraded. It counts down, and closes when the time is over.</summary>
public class UpgradeContextMenu : BuildingContextMenu
{
    private UpgradeModule? module;
    private long shown;

    public Countdown Time = null!;

    public override void Init()
    {
        // Starting from -1 makes the first UpdateTime write its text, even if 0 seconds are left.
        base.Init();
        (module, shown) = (Entity.GetModule<UpgradeModule>()!, -1);
        Name.Content = Loca.Get("contextmenu_upgrade_title", "stage", $"{module.GetCurrentUpgrade()?.Template?.Stage}");
        UpdateTime();
    }

    protected override void DeInit()
    {
        base.DeInit();
        module = null;
    }

    protected override void OnUpdate(float seconds) => UpdateTime();

    private void UpdateTime()
    {
        if (module?.RemainingSeconds is not { } left || left == shown) return;

        Time.Left = DateUtils.timeSpanString(shown = left);
        if (left < 1) Close();
    }
}
