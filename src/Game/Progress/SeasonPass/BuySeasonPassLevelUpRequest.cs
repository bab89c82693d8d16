/*
 * Sells a number of levels in the season. The price is worked out from that number when the
 * request is built, and the season's id is remembered, so that IsStillPossible can see whether the
 * player has moved on meanwhile. ExecuteCommand then raises the level and brings the experience up
 * with it.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>Takes the player some levels further in the season.</summary>
public sealed class BuySeasonPassLevelUpRequest : BasePaymentRequest
{
    private readonly ISeasonPassManager season;
    private readonly int levels;
    private readonly string seasonId;

    public BuySeasonPassLevelUpRequest(ISeasonPassManager season, int levels) : base(season.GetLevelPrice(levels)) =>
        (this.season, this.levels, seasonId, BatchCategory) = (season, levels, season.GetSeasonPassID(), BatchType.Instant);

    public override string CommandName => "buySeasonPassLevelUp";

    /// <summary>The next one begins at its first level.</summary>
    protected override bool IsStillPossible => season.GetSeasonPassID() == seasonId && !season.CheckForNewSeason()
        && season.GetLevel(season.UserData.CurrentLevel + levels) is not null;

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        var data = season.UserData;
        data.CurrentLevel += levels;
        // AddSeasonPassXP derives the level from the experience, so this has to reach the new
        // level's threshold. The level exists if IsStillPossible has held.
        data.SeasonPassXp = season.GetLevel(data.CurrentLevel)!.CurrentLevelXp;
        Sounds.PlaySound(Sounds.SEASON_LEVEL);
        Bus.Publish(new SeasonPassXpChangedMessage(this, season.GetCurrentLevel()));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("season_pass_id", season.GetSeasonPassID());
        data.Add("amount_level", levels);
    }
}
