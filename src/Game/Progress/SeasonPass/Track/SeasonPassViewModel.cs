/*
 * Fills its list with the rewards that the season gives for its Tier, one cell for each, so Tier
 * must be set before Refresh is called.
 */
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rules.SeasonPass;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Progress.SeasonPass.Track;

/// <summary>A row of the season's rewards, level by level.</summary>
public sealed class SeasonPassViewModel : Component
{
    public SeasonPassType Tier { get; set; }

    public void Refresh(ISeasonPassManager season) => Object.Find<ListConfig>()!.Show(
        season.GetSeasonPassOfType(Tier), static (SeasonPassRewardViewModel cell, SeasonPassRewardData reward) => cell.SetData(reward));
}
