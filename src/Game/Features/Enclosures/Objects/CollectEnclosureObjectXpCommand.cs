/*
 * Pays out the experience stored in an enclosure object. ExecuteCommand has CareReward work out
 * the sum with its bonuses, empties the store, shows the parts flying from animals and object,
 * announces the bonuses and finally grants the total. The flying numbers are display only; the one
 * real grant is the last call.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.ParkTexts;
using SkiaSharp;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>The player collects the experience that an object has kept for him, with all his bonuses.</summary>
public class CollectEnclosureObjectXpCommand(EnclosureObjectDataProvider thing) : AbstractCommand
{
    /// <summary>
    /// Set by ExecuteCommand and read by AddTransferData, so it is 0 until the command has run.
    /// </summary>
    private int calculatedXp;

    public override string CommandName => "collectEnclosureObjectXp";

    private static IUserLevelProvider Levels => ServiceLocator.GetService<IUserLevelProvider>();

    protected override void ExecuteCommand()
    {
        var (charged, home) = (thing.Owner.GetModule<EnclosureObjectChargeModule>()!, Home.Around(thing));
        var reward = CareReward.Of(
            charged.Xp, charged.NeedType.Key, home, home.Animals, thing.EnclosureTypeKey, ModifierProvider.Current, Const.Number);
        // The premium part is left out of the number that is sent, though the player is granted it
        // below.
        calculatedXp = reward.Total - reward.OfPremium;
        // Emptied only after the reward has been reckoned from it; the setter also refreshes the
        // pins, which takes the experience pin away.
        charged.Xp = 0;

        // In a hospital the list is empty, so the whole plain part flies from the object.
        LetFly(reward, home.IsHospital ? [] : home.Residents);
        TellOfBonuses(reward);
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.XpPinCollected());
        Levels.GrantXp(reward.Total);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("instance_id", thing.Id);
        data.Add("client_xp", calculatedXp);
    }

    /// <summary>Each animal's share flies from the animal, all the rest from the object.</summary>
    private void LetFly(CareReward reward, IReadOnlyList<AnimalDataProvider> animals)
    {
        // Whole shares, with the remainder left to the object: 17 among 5 animals gives 3 each and
        // 2 from the object. Without animals the division is skipped, as it would divide by zero.
        var (share, rest) = animals.Count == 0 ? (0, reward.Plain) : Math.DivRem(reward.Plain, animals.Count);
        foreach (var animal in animals) Fly(share, animal.Owner);
        foreach (var xp in (int[])[rest, reward.OfEvent, reward.OfPark, reward.OfPremium]) Fly(xp, thing.Owner);
    }

    private static void Fly(int xp, GameEntity from)
    {
        // Parts of 0 show nothing. Without onlyVisualize the player would get these amounts on top
        // of the total.
        if (xp > 0) Levels.GrantXp(xp, from.Spatial.CenterCell.CenterWorldPos(), onlyVisualize: true);
    }

    private void TellOfBonuses(CareReward reward)
    {
        var enclosure = thing.EnclosureEntity!;
        // Words at one cell stand in lines; near it they would cover each other. Only the hospital's meadow has room for two places.
        var here = BaseParkManager.InRehab ? thing.Owner : enclosure;
        if (reward.GuildPercent > 0) Tell("collect_xp_guild_event_bonus", $"{reward.GuildPercent}", enclosure);
        if (reward.EventPercent > 0) Tell("collect_xp_event_bonus", $"{reward.EventPercent}", here);
        // Unlike the other percentages this one is tested for null, so a park bonus of 0 is still
        // announced.
        if (reward.ParkPercent is { } percent) Tell("collect_xp_park_bonus", StringUtils.FormatPercent(percent), enclosure);
        if (reward.PremiumPercent > 0) Tell("collect_xp_pm_bonus", $"{reward.PremiumPercent}", here);
    }

    private void Tell(string key, string bonus, GameEntity at) =>
        Bus.Publish(new ShowStaticMessageMessage(this, Loca.Get(key, "bonus", bonus), SKColors.White, at.Spatial.CenterCell));
}
