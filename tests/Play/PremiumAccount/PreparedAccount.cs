using Halvorn.Fennic.Server.Features.PremiumAccount;

namespace Halvorn.Tests.Play.PremiumAccount;

/// <summary>Says what premium account a player begins with.</summary>
internal static class PreparedAccount
{
    /// <summary>He may see it, and has reached this level.</summary>
    public static PreparedPlayer Premium(this PreparedPlayer player, int level) =>
        player.Features("premiumaccount").With<PremiumRecord>(account =>
            (account.Level, account.Xp) = (level, player.Feature<PremiumTemplates>().Levels[level - 1].NeededXp));

    /// <summary>He has paid for it, too.</summary>
    public static PreparedPlayer Premium(this PreparedPlayer player, int level, string tier, TimeSpan left) =>
        player.Premium(level).With(him => (him.Get<PremiumRecord>().Tier, him.Get<PremiumRecord>().ExpireTime) = (tier, him.Now + left));
}
