/*
 * Moves the player's record on to a season: id and end date come from the season, level goes to 1
 * and experience to 0, and old claims and quiz answers are dropped.
 */
using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>The player begins a season.</summary>
public sealed class ActivateSeasonPassCommand : AbstractCommand, IUnasked
{
    private readonly VOSeasonPass season;
    private readonly VOSeasonPassUserData data;

    public ActivateSeasonPassCommand(VOSeasonPass season, VOSeasonPassUserData data) =>
        (this.season, this.data, BatchCategory) = (season, data, BatchType.Instant);

    public override string CommandName => "activateSeasonPass";

    protected override void ExecuteCommand()
    {
        (data.SeasonPassId, data.ExpireStandard, data.ExpirePremium, data.ExpireVip) =
            (season.Id, new(season.EndDate.ToLong()), new(0L), new(0L));
        (data.CurrentLevel, data.SeasonPassXp) = (1, 0);
        // A claim names only its row and level, so old ones would pass for claims of the new
        // season.
        data.RewardsClaimed.Clear();
        data.QuestionsAnswered.Clear();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("season_pass_id", season.Id);
        data.Add("tier", season.Type);
    }
}
