using System.Text.Json;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Timing;

namespace Halvorn.Fennic.Server.Features.PremiumAccount;

/// <summary>Gives the presents of a premium account, once a day.</summary>
internal sealed class DailyPresents(
    PremiumAccounts accounts, PremiumTemplates templates, ParkTemplates parks, Rewards rewards, Days days) : IFeature
{
    [Command]
    public void CollectPremiumDailyBonus(Player player, JsonElement actionParams)
    {
        if (!AreWaiting(player)) throw new Refusal("Today's presents have been taken.");
        var presents = templates.PresentsAt(accounts.ActiveLevel(player), parks[player.Park.State.TemplateId]).ToList();
        if (presents.Count == 0) throw new Refusal("The account brings no presents.");
        // Just after midnight they may still be yesterday's, and the new day's follow.
        var (account, seen) = (player.Get<PremiumRecord>(), days.DayOf(days.SeenBy(player)));
        account.PresentsDay = account.PresentsDay >= seen ? days.DayOf(player.Now) : seen;
        rewards.Grant(player, presents, actionParams);
    }

    public bool AreWaiting(Player player)
    {
        var (account, today) = (player.Get<PremiumRecord>(), days.DayOf(player.Now));
        // Who has travelled back into the day before, or whose clock was ahead, gets the next ones when the next day begins for him.
        if (account.PresentsDay > today) account.PresentsDay = today;
        return account.PresentsDay != today;
    }
}
