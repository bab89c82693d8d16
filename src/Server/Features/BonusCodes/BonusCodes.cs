/*
 * Redeems a code by putting its items among the player's pending purchases. A refusal is returned
 * as a result with a message in the player's language, not thrown. Wrong tries are remembered for
 * a while, and too many of them block right codes too.
 */
using Halvorn.Fennic.Server.Features.Packages;
using Halvorn.Fennic.Server.Features.Users;

namespace Halvorn.Fennic.Server.Features.BonusCodes;

/// <summary>Gives players what the codes of the table "premium" promise, each once.</summary>
internal sealed class BonusCodes(PaymentTemplates templates, Texts texts) : IFeature
{
    /// <summary>Who guesses has to wait.</summary>
    private const int MostWrong = 5;

    private static readonly TimeSpan Memory = TimeSpan.FromMinutes(1);

    public object Redeem(Player player, PaymentServer.Code code)
    {
        var (purchases, language) = (player.Get<Purchases>(), texts.In(player.Get<Account>().Language));
        // Times ahead of the player's clock go as well, or they would count until it caught up.
        purchases.WrongCodes.RemoveAll(time => time + Memory <= player.Now || time > player.Now);
        if (purchases.WrongCodes.Count >= MostWrong) return Refused("try_later");
        // Yields the table's own spelling, so a code typed in other letter case still counts as
        // used.
        var id = templates.Codes.Keys.FirstOrDefault(known => known.Equals(code.Words?.Trim(), StringComparison.OrdinalIgnoreCase));
        if (id is null)
        {
            purchases.WrongCodes.Add(player.Now);
            return Refused("unknown");
        }
        if (!purchases.Codes.Add(id)) return Refused("used");
        purchases.Pending.Add(new(ObjectId.New(), id, 0, false, PaymentItem.ListOf(id, templates.Codes[id]), []));
        return new { Result = true, Message = language["bonuscode_accepted"].Replace("[name]", language[$"{id}_name"]) };

        object Refused(string reason) => new { Result = false, Message = language[$"bonuscode_{reason}"], ErrorCode = reason };
    }
}
