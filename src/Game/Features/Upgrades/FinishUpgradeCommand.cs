/*
 * Closes an upgrade that is due: it marks it as finished, hands its stage to the target, counts
 * it, and tells the others before the celebration. UpgradeModule executes it and takes care of the
 * pins and the notification around it.
 */
using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.ParkTexts;
using SkiaSharp;

namespace Halvorn.Fennic.Features.Upgrades;

/// <summary>An upgrade is due, and its stage is opened with a firework.</summary>
public sealed class FinishUpgradeCommand(UpgradeModule module, VOUpgrade upgrade) : AbstractUpgradeCommand(module, upgrade)
{
    public override string CommandName => "finishUpgrade";

    protected override void ExecuteCommand()
    {
        // From here on GetCurrentUpgrade passes over it, so the module no longer counts as
        // upgrading.
        Upgrade.Finished = true;
        // Has to come before Celebrate, whose text names the stage just reached.
        Module.UpgradeTarget.ApplyBoni(Upgrade);
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.Upgraded(Upgrade.UpgradeId));
        Module.UpgradeTarget.IncreaseUpgradeTypeStatistics();
        Bus.Publish(new UpgradeFinishedMessage(this, Upgrade));
        Celebrate();
    }

    private void Celebrate()
    {
        ServiceLocator.GetService<ISoundManager>().PlaySound(Sounds.UPGRADE);
        var place = Module.Owner.Spatial;
        // The firework rises from the middle of the occupied cells, at the height of the surface
        // there.
        place.OccupiedCells.CalcBarycenter(out var x, out var z);
        Bus.Publish(new EffectMessage(this, new ParticleVisualEffect(ParkHeights.OnSurface(new(x, 0, z)), Vector3.One, "3DFirework")));
        Bus.Publish(new ShowScrollingMessageMessage(
            this, Loca.Get("scrolling_message_upgrade_finished", "stage", $"{Module.CurrentStage}"), SKColors.White, place.CenterCell));
    }
}
