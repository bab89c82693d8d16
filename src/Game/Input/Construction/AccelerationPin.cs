using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Input.Construction;

/// <summary>The pin that counts down to the time that is its data. A ring shows how far the builders have come.</summary>
public sealed class AccelerationPin : Pin
{
    private long shown;

    public override void Init()
    {
        base.Init();
        shown = -1;
        Refresh();
    }

    protected override void OnUpdate(float seconds) => Refresh();

    private void Refresh()
    {
        var left = (Config?.Data as EpochTime)?.GetRemainingSeconds() ?? 0;
        if (left == shown) return;

        shown = left;
        var marker = Object.Find<PinMarker>()!;
        marker.Left = left < 1 ? null : DateUtils.timeSpanString(left);
        var thing = (Config?.PinProvider as PinModule)?.Owner;
        marker.Progress = thing?.GetModule<EntityConstructionModule>() is { UnderConstruction: true } site
            ? site.Progress : thing?.GetModule<UpgradeModule>()?.Progress;
    }
}
