/*
 * Experience and level are kept apart in PremiumRecord: granting or buying experience raises only
 * Xp, and the level follows when the client sends LevelUpPremiumAccount. That command checks the
 * level against the table and pays out each step in between. BuyLevel therefore only fills up the
 * experience, and the client has to claim the level afterwards.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.PremiumAccount;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.SystemLog;

namespace Halvorn.Fennic.Server.Features.PremiumAccount;

/// <summary>Counts the experience of premium accounts, and pays for each new level once.</summary>
internal sealed class PremiumLevels(PremiumTemplates templates, Rewards rewards, Payments payments, GameConstants constants) : IFeature
{
    [Action]
    public void GrantPmaXp(Player player, long amount) => player.Get<PremiumRecord>().Xp += amount;

    /// <summary>The client has reached one or more levels at once and has taken their rewards.</summary>
    [Command]
    public void LevelUpPremiumAccount(Player player, int level, JsonElement[] actionParams)
    {
        var (account, before) = (player.Get<PremiumRecord>(), player.Get<PremiumRecord>().Level);
        // The client must name the highest level that its experience reaches; Last finds it only
        // if the table's rows rise in NeededXp. With needs of 0, 100 and 250, an account at level
        // 1 with 260 experience must ask for 3, and is then paid for 2 and 3.
        if (level == before || level != templates.Levels.Last(each => each.NeededXp <= account.Xp).Level)
            throw new Refusal($"{account.Xp} experience doesn't take the account from level {before} to {level}.");
        account.Level = level;
        foreach (var (index, reached) in templates.Levels.Where(each => each.Level > before && each.Level <= level).Index())
        {
            player.Get<Journal>().Add(player.Now, "premium_account_level_up", new { reached.Level });
            // The index counts from the first new level, so the first element of actionParams
            // belongs to level before + 1. If the client sent fewer, the default element makes
            // Rewards grant without reported ids.
            rewards.Grant(player, reached.Actions, actionParams.ElementAtOrDefault(index));
        }
    }

    /// <summary>Buys what is missing for the next level. The client then reaches it as ever.</summary>
    [Command("buyPMALevel")]
    public void BuyLevel(Player player, Price pricePayed)
    {
        var account = player.Get<PremiumRecord>();
        var next = templates.Levels.FirstOrDefault(each => each.Level == account.Level + 1) ?? throw new Refusal("That is the last level.");
        if (account.Xp >= next.NeededXp) throw new Refusal($"Level {next.Level} is reached already.");
        var price = LevelPrice.Diamonds(next.NeededXp - account.Xp, (float)constants[LevelPrice.Factor]);
        payments.TakeAgreed(player, new BalancePrice(price, Currency.Premium), pricePayed);
        // Xp lands exactly on the threshold, so a second purchase is refused until the level has
        // been claimed.
        account.Xp = next.NeededXp;
    }

    [Command("grantXpPm"), Developer]
    public void GrantFreeXp(Player player, [AsParameters] FreeXp xp) => GrantPmaXp(player, xp.Amount);

    [Condition]
    public int PmaLevelReached(Player player) => player.Read<PremiumRecord>().Level;

    internal sealed record FreeXp([property: JsonPropertyName("grantedXp")] long Amount);
}
