/*
 * Keeps the paid term of each premium account in the player's PremiumRecord: one command buys or
 * extends it, two more close it in stages, and ActiveLevel tells what the account is worth at this
 * moment. The constructor registers BonusesOf with the player modifiers, so the bonuses follow the
 * term and the current park instead of being stored. The rules reckon in Unix seconds, and each
 * command refuses before it changes the record.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.PremiumAccount;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.PremiumAccount;

/// <summary>Sells premium accounts, ends them, and lets them do what they promise.</summary>
internal sealed class PremiumAccounts : IFeature
{
    private readonly PremiumTemplates templates;
    private readonly ParkTemplates parks;
    private readonly Payments payments;

    public PremiumAccounts(PremiumTemplates templates, ParkTemplates parks, Payments payments, PlayerModifiers modifiers)
    {
        (this.templates, this.parks, this.payments) = (templates, parks, payments);
        modifiers.AddSource(BonusesOf);
    }

    [Command]
    public void ExtendPremiumAccount(Player player, string boughtTier, int days, int extraDays, bool usedProduct, Price pricePayed)
    {
        var (account, now) = (player.Get<PremiumRecord>(), player.Now.ToUnixTimeSeconds());
        var tier = templates.Tiers.Find(boughtTier);
        var option = tier?.ExtendOption.FirstOrDefault(option => option.Days == days);
        // A tier that is unknown, a number of days that the tier doesn't list and a tier that the
        // rules bar for this level or current tier all end in the same refusal.
        if (tier is null || option is null || !templates.Tiers.IsForSale(tier, account.Level, account.Tier))
            throw new Refusal($"{days} days of {boughtTier} are not for sale.");

        // The offer is reckoned from the old term and tier, so it has to be made before Extended
        // replaces them below.
        var offer = AccountOffer.For(account.Term, templates.Tiers.Find(account.Tier), tier, option, usedProduct, now);
        if (offer.ExtraDays != extraDays) throw new Refusal($"{offer.ExtraDays} days come with it, not {extraDays}.");
        payments.TakeAgreed(
            player, usedProduct ? new ProductPrice(option.ProductId, 1) : new BalancePrice(offer.Diamonds, Currency.Premium), pricePayed);
        account.Term = account.Term.Extended(tier.Id, days + extraDays, now);
        // Only a purchase that the offer counts as an extension raises the counter and brings the
        // option's stamps.
        if (!offer.IsExtension) return;
        account.TimesExtended++;
        account.Stamps += option.Stamps;
    }

    [Command]
    public void ExpirePremiumAccount(Player player)
    {
        var (account, now) = (player.Get<PremiumRecord>(), player.Now.ToUnixTimeSeconds());
        if (!account.Term.HasEnded(now)) throw new Refusal("The account has not ended.");
        account.Term = account.Term.Expired(now);
    }

    [Command]
    public void DisablePremiumAccount(Player player)
    {
        var account = player.Get<PremiumRecord>();
        if (!account.Term.HasLapsed(player.Now.ToUnixTimeSeconds())) throw new Refusal("The account can still be extended.");
        account.Term = account.Term.Lapsed();
    }

    /// <summary>The account's level, as far as the player has paid for it; 0 without a running account.</summary>
    public int ActiveLevel(Player player)
    {
        var account = player.Read<PremiumRecord>();
        return account.Term.IsRunning(player.Now.ToUnixTimeSeconds()) ? templates.Tiers.ActiveLevel(account.Tier, account.Level) : 0;
    }

    /// <summary>
    /// Level 0 gives an empty list, so an account that isn't running changes no numbers although
    /// its record keeps the level.
    /// </summary>
    private IEnumerable<Modifier> BonusesOf(Player player) =>
        ActiveLevel(player) is > 0 and var level ? templates.BonusesAt(level, parks[player.Park.State.TemplateId]) : [];
}
