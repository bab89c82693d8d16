/*
 * Runs the popup in which the player picks coins and diamonds for a donation. ProcessData keeps
 * the donation, builds the budget that all later sums rest on and asks for the ranking, which
 * reaches ShowRanking as a message. OnAmountChanged reckons the limits, texts and bars anew from
 * both pagers, so the budget has to be there first. DonateClicked leads through AskForAgreement to
 * Give, which runs only when the player agrees in a second popup.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Bank;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Bank;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>Lets the player choose how much he gives to a donation, and shows what others have given.</summary>
public sealed class GuildDonateNotification : AbstractNotification<GuildDonateNotificationData>
{
    private IGuildDonation donation = null!;
    /// <summary>
    /// Made from the donation as it stood when ProcessData ran; gifts that others make while the
    /// popup is open don't enter it.
    /// </summary>
    private DonationBudget budget = null!;

    public Image ActionIcon = null!, TotalAmountCurrency = null!, PriceCurrency = null!, EventBonusCurrencyIcon = null!;
    public Text ActionDescription = null!, TotalAmount = null!, Price = null!;
    public Text EventBonusCurrencyText = null!, EventBonusPercentLabel = null!;
    public AmountPager DefaultAmountPager = null!, PremiumAmountPager = null!;
    public SceneObject DefaultAmount = null!;

    /// <summary>What there will be: with the bonus, without it, and what there is now. Each lies over the one before.</summary>
    public ProgressBar EventProgressBar = null!, ProgressbarDiff = null!, ProgressBar = null!;

    public ListConfig RankingConfig = null!;
    public Button DonateButton = null!;
    public SceneObject RankingContainer = null!, NoRanking = null!, WaitForServerRanking = null!, EventBonusBase = null!;

    private IGuildDonationManager Donations => Services.GetService<IGuildManager>().GetDonationManager();
    private IPaymentManager Payments => Services.GetService<IPaymentManager>();

    private int Coins => DefaultAmountPager.CurrentAmount;
    private int Diamonds => PremiumAmountPager.CurrentAmount;

    [Operation]
    public void OnAmountChanged()
    {
        // Both amounts fill the same room, so each limit is reckoned beside what the other pager
        // holds: more diamonds leave room for fewer coins. The balance caps each one as well.
        DefaultAmountPager.MaxAmount = Affordable(Currency.Default, budget.MostCoins(Diamonds));
        PremiumAmountPager.MaxAmount = Affordable(Currency.Premium, budget.MostDiamonds(Coins));

        var given = budget.Given(Coins, Diamonds);
        var (counted, donated, price) = (budget.Counted(given), budget.Goal.Donated, budget.Goal.Price);
        TotalAmount.Content = StringUtils.FormatNumber(counted);
        // The bonus is what counts beyond what is given: at 120 percent, 100 given count as 120,
        // and 20 is shown.
        EventBonusCurrencyText.Content = StringUtils.FormatNumber(counted - given);
        // With 500 there, 100 given and 120 counted, this bar stands at 620 and the next at 600.
        // ProgressBar keeps the 500 that ProcessData set, and only its text changes to 620.
        EventProgressBar.UpdateCurrentAndMaxAmount(donated + counted, price);
        ProgressbarDiff.UpdateCurrentAndMaxAmount(donated + given, price);
        ProgressBar.CustomText = StringUtils.FormatNumber(donated + counted);
        DonateButton.Interactable = given > 0;
    }

    [Operation]
    public void DonateClicked()
    {
        // The slot asks this before it opens the popup; it is asked again because time may have
        // passed since.
        if (Donations.MayDonate()) AskForAgreement();
        else
        {
            Donations.ShowDonationBlockedPopup();
            Close();
        }
    }

    protected override void Init()
    {
        ListenTo<DonationRankingForDonationChangedMessage>(ShowRanking);
        base.Init();
    }

    protected override void ProcessData(GuildDonateNotificationData data)
    {
        donation = data.Donation;
        // Without a template there is neither price nor currency to reckon with, so nothing below
        // is filled in and no ranking is asked for.
        if (Donations.GetDonationTemplate(donation.TemplateId) is not { } template) return;
        (WaitForServerRanking.ActiveSelf, RankingContainer.ActiveSelf, NoRanking.ActiveSelf) = (true, false, false);
        // The waiting sign set above stays until ShowRanking gets the entries of this very
        // donation.
        Donations.RefreshRankingForDonation($"{donation.Id}");

        ActionIcon.Sprite = VOGuildDonationTemplate.GetIcon(donation.TemplateId);
        ActionDescription.Content = VOGuildDonationTemplate.GetDescriptionTranslation(donation.TemplateId);
        var percent = ModifierProvider.Current.DonationPercent;
        budget = new(
            new(template.Price, donation.Donated, donation.Redeemed is not null), template.Currency, percent, Const.Get(DiamondExchange.Rate));
        TotalAmountCurrency.Sprite = PriceCurrency.Sprite = EventBonusCurrencyIcon.Sprite = IconUtils.GetIconForCurrency(template.Currency);
        Price.Content = StringUtils.FormatNumber(template.Price);
        ProgressBar.UpdateCurrentAndMaxAmount(donation.Donated, template.Price);
        // 100 percent means no bonus. Above it the bonus area shows, and 125 is written as a plus
        // of 25 percent.
        EventBonusBase.ActiveSelf = percent > 100;
        EventBonusPercentLabel.Content = $"+{StringUtils.FormatPercent(percent - 100)}";
        DefaultAmount.ActiveSelf = template.Currency == Currency.Default;
        DefaultAmountPager.Init(0, 0, 0);
        PremiumAmountPager.Init(0, 0, 0);
    }

    /// <summary>
    /// Keeps the amount between 0 and the balance: 500 wanted with 300 in hand gives 300, and a
    /// negative wish gives 0. The clamp comes before the cast, so a large long isn't cut off as
    /// long as the balance fits an int.
    /// </summary>
    private int Affordable(Currency currency, long wanted) =>
        (int)Math.Clamp(wanted, 0, Services.GetService<IBalanceProvider>().GetBalance(currency));

    private void ShowRanking(DonationRankingForDonationChangedMessage message)
    {
        // The message may be about another donation, whose entries must not appear here. The ids
        // are compared as text because the message carries a string.
        if (message.DonationId != $"{donation.Id}") return;
        (WaitForServerRanking.ActiveSelf, RankingContainer.ActiveSelf) = (false, message.Entries.Count > 0);
        NoRanking.ActiveSelf = message.Entries.Count == 0;
        RankingConfig.Show(
            message.Entries.OrderByDescending(static entry => entry.Amount),
            static (GuildDonationEntryViewModel row, GuildDonationRankingEntry entry) => row.SetData(entry));
    }

    private void AskForAgreement()
    {
        // The agreement comes after this popup has closed, so the lambda gets copies of the choice
        // and doesn't read the pagers or fields again.
        var (chosen, sums, coins, diamonds) = (donation, budget, Coins, Diamonds);
        // With nothing chosen there is nothing to agree to, and the popup stays open.
        if (sums.Given(coins, diamonds) < 1) return;
        // Names what leaves each balance, before any exchange. A sum of 0 is filtered out below,
        // so 200 coins without diamonds show a single price.
        IBasePrice[] prices = [new VOPrice(coins, Currency.Default), new VOPrice(diamonds, Currency.Premium)];
        Bus.Show(new ShowPopupMessage(
            this, typeof(StandardNotification), [new(Loca.Get("alert_button_ok"), _ => Give(chosen, sums, coins, diamonds))],
            new StandardNotificationData(false)
            {
                Title = Loca.Get("guild_donate_title"), Content = Loca.Get("guild_donate_content"), Icon = Icons.GUILD_DONATION,
                Prices = [.. prices.Where(static price => price.Amount > 0)],
            }));
        Close();
    }

    /// <summary>The balances hold still while the diamonds become coins.</summary>
    private void Give(IGuildDonation chosen, DonationBudget sums, int coins, int diamonds)
    {
        Bus.Publish(new ChangeBalanceWidgetUpdateModeMessage(this, true));
        // A donation that collects coins is given in coins alone, so diamonds are exchanged first;
        // without diamonds, or where diamonds are collected, that step is skipped. If the exchange
        // fails, nothing is donated. With 100 coins and diamonds worth 250, the gift is 350.
        var changed = sums.Currency != Currency.Default || diamonds == 0 || Payments.ExecuteRequest(new ExchangeDiamondsRequest(diamonds));
        if (changed) Donations.Donate(chosen, (int)sums.Given(coins, diamonds));
        // Sent whether or not the exchange worked, as the balances would otherwise stay held.
        Bus.Publish(new ChangeBalanceWidgetUpdateModeMessage(this, false));
    }
}
