/*
 * Buys an extension in two steps, question and payment. The public constructor fixes the option
 * and the manager's offer, from which the price for the base class follows.
 * ShowConfirmationMessage picks a plain or a detailed popup, and both lead to Confirm, which hands
 * the request to the payment manager only if the offer still holds. ExecuteCommand then applies
 * the days, shows the stamps and publishes the message that others listen for.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.PremiumAccount;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.PremiumAccount.Tiers;

/// <summary>Buys days of a tier, for diamonds or a voucher, as the player was offered them when it was made.</summary>
public sealed class ExtendPremiumAccountRequest : BasePaymentRequest
{
    private const string Title = "extend_premium_account_confirmation_title", Question = "extend_premium_account_confirmation_text";

    private readonly IPremiumAccountManager manager;
    private readonly IPremiumAccountTierTemplate tier;
    private readonly PremiumAccountExtendData option;
    private readonly bool useProduct;
    /// <summary>
    /// The offer as it stood when the request was made. Price, question, execution and transferred
    /// data all draw on it, so the player gets what he was shown.
    /// </summary>
    private readonly AccountOffer offer;

    public ExtendPremiumAccountRequest(IPremiumAccountManager manager, IPremiumAccountTierTemplate tier, int days, bool useProduct)
        : this(manager, tier, OptionOf(tier, days), useProduct, manager.GetOffer(tier, days, useProduct)) { }

    private ExtendPremiumAccountRequest(
        IPremiumAccountManager manager, IPremiumAccountTierTemplate tier, PremiumAccountExtendData option, bool useProduct,
        AccountOffer offer) : base(useProduct ? new VOProductPrice(option.ProductId, 1) : new VOPrice(offer.Diamonds, Currency.Premium)) =>
        (this.manager, this.tier, this.option, this.useProduct, this.offer) = (manager, tier, option, useProduct, offer);

    public override string CommandName => "extendPremiumAccount";

    /// <summary>
    /// There must be an option with just this number of days, otherwise First throws.
    /// </summary>
    public static PremiumAccountExtendData OptionOf(IPremiumAccountTierTemplate tier, int days) =>
        tier.ExtendData.First(option => option.Days == days);

    /// <summary>Whoever gets another tier sees which, and what becomes of one that he still has.</summary>
    public void ShowConfirmationMessage()
    {
        var text = Loca.Get(Question, "days", $"{option.Days + offer.ExtraDays}", "tier", tier.Name);
        var (levels, term) = (manager.GetLevelManager(), manager.GetPremiumAccount().Term);
        // Set only if the term says that the present tier is given up for the new one.
        var old = term.IsGivenUpFor(tier.Id) ? levels.GetCurrentTier() : null;
        // The plain question will do if nothing is given up and the player either pays by voucher
        // or stays with his tier. Diamonds for another tier take the detailed popup, which shows
        // the price.
        if (old is null && (useProduct || term.Tier == tier.Id))
        {
            ShowConfirmationPopup(Loca.Get(Title), text, _ => Confirm(), TierLook.KeyOf(levels.GetOrderForTemplate(tier)));
            return;
        }
        var question = new PremiumAccountConfirmationNotificationData
        {
            Title = Loca.Get(Title),
            Content = old is null ? text : $"{text}\n{Loca.Get("extend_premium_account_cofirmation_last_tier", "old", old.Name)}",
            WarningText = offer.LostDiamonds == 0 ? "" : Loca.Get(
                "premium_account_extension_confirmation_warning", "old", old?.Name ?? "", "lost_premium", $"{offer.LostDiamonds}"),
            OldTier = old is null ? null : levels.GetOrderForTemplate(old),
            NewTier = levels.GetOrderForTemplate(tier),
            Price = SelectedPrice!,
            OnConfirm = _ => Confirm(),
        };
        Bus.Show(new ShowPopupMessage(this, typeof(PremiumAccountConfirmationNotification), null, question));
    }

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        // Bought and converted days are applied together: 30 days with 4 extra ones make 34, the
        // number that the question named.
        manager.ApplyPremiumAccountExtension(tier, option.Days + offer.ExtraDays);
        // Stamps are shown for extensions only, not for a first account.
        if (offer.IsExtension) manager.ShowStampNotification(option.Stamps);
        Bus.Publish(new PremiumAccountExtendedMessage(this, tier, option.Days, offer.IsExtension));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        // Bought and converted days are sent apart from each other, unlike in the question, where
        // they are one sum.
        data.Add("bought_tier", tier.Id);
        data.Add("days", option.Days);
        data.Add("extra_days", offer.ExtraDays);
        data.Add("used_product", useProduct);
    }

    /// <summary>While he thought about it, a day may have ended, or the account. Then he is asked again.</summary>
    private void Confirm()
    {
        // The offer is worked out anew and compared with the one held here. If they differ, this
        // request is dropped and the manager starts over with the same choice.
        if (manager.GetOffer(tier, option.Days, useProduct) == offer) ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(this);
        else manager.ExtendPremiumAccount(tier, option.Days, useProduct);
    }
}
