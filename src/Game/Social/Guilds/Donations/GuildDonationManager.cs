/*
 * Keeps the guild's donation templates, its donations and the latest ranking, and passes requests
 * on to GuildService. A request returns nothing here: its answer comes in through an OnComplete
 * handler, which publishes a message for the windows. DonationsOutdated decides whether a refresh
 * asks the service or merely announces the list already held; guild news, a start and a redemption
 * set it, and an arriving list clears it. Initialize attaches the handlers and DeInitialize takes
 * the same ones off.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.SystemLog.Shared;
using Halvorn.Fennic.Rules.Guilds.Donations;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <inheritdoc cref="IGuildDonationManager"/>
public sealed class GuildDonationManager(IMessageBus bus, GuildService service, IGuildManager guilds, IPaymentManager payments)
    : IGuildDonationManager
{
    public const string PP_LAST_UPDATE = "donations_last_update";

    private readonly LastUpdate lastUpdate = new(PP_LAST_UPDATE);
    private IReadOnlyList<VOGuildDonationTemplate> templates = [];
    /// <summary>
    /// Null means that no list has come, or that DeInitialize has dropped it; an empty list means
    /// that the guild has none.
    /// </summary>
    private IReadOnlyList<VOGuildDonation>? donations;

    public bool DonationsOutdated { get; set; }
    public IReadOnlyList<GuildDonationRankingEntry> DonationRankingEntries { get; private set; } = [];

    private string GuildId => $"{guilds.Guild?.Id}";
    private static double ProbationDays => Const.Get(Probation.Days);

    public void Initialize(GetGuildTemplatesResponse response)
    {
        DonationsOutdated = true;
        templates = response.DonationTemplates;
        // Each handler is attached once per call, so a second Initialize needs a DeInitialize
        // before it, or every answer would be handled twice.
        service.refreshDonations.OnComplete += OnDonations;
        service.getGuildDonationRanking.OnComplete += OnRanking;
        service.startDonation.OnComplete += OnStarted;
        service.redeemDonation.OnComplete += OnRedeemed;
        service.getGuildDonationRankingForDonation.OnComplete += OnRankingForDonation;
    }

    public void DeInitialize()
    {
        service.refreshDonations.OnComplete -= OnDonations;
        service.getGuildDonationRanking.OnComplete -= OnRanking;
        service.startDonation.OnComplete -= OnStarted;
        service.redeemDonation.OnComplete -= OnRedeemed;
        service.getGuildDonationRankingForDonation.OnComplete -= OnRankingForDonation;
        (donations, DonationRankingEntries) = (null, []);
    }

    public void OnGuildNewsReceived(GetGuildNewsResponse news)
    {
        if (!lastUpdate.Advance(news.LastDonationsUpdate)) return;
        // Must be set before the message goes out: the window answers it with RefreshDonations,
        // which would otherwise only announce the old list again.
        DonationsOutdated = true;
        bus.Publish(new GuildDonationsOutdatedMessage(this));
    }

    public void ShowWindow() => guilds.ShowWindow<GuildDonationRankingWindow>();

    public void ShowHistoryWindow() => guilds.ShowWindow<GuildDonationHistoryWindow>(animate: true);

    public IReadOnlyList<IGuildDonationTemplate> GetGuildDonationTemplates() => templates;

    public IReadOnlyList<IGuildDonation>? GetActiveDonations() => donations;

    public IGuildDonationTemplate? GetDonationTemplate(string id) => templates.FirstOrDefault(template => $"{template.Id}" == id);

    /// <summary>
    /// A redeemed donation still counts for a template that isn't reusable, but not for a reusable
    /// one. With one redeemed donation, Reusable true gives null, so the template can be offered
    /// again, while Reusable false gives that donation.
    /// </summary>
    public IGuildDonation? GetActiveDonationForTemplate(IGuildDonationTemplate template) => donations?.FirstOrDefault(donation =>
        donation.TemplateId == $"{template.Id}" && !(template.Reusable && donation.Redeemed is not null));

    public void RefreshDonations()
    {
        // Both ways end in a DonationsChangedMessage, at once or from OnDonations, so a window
        // that waits for it is served either way.
        if (DonationsOutdated) service.RefreshDonations(GuildId);
        else bus.Publish(new DonationsChangedMessage(this));
    }

    public void RefreshRanking() => service.GetGuildDonationRanking(GuildId);

    public void RefreshRankingForDonation(string donationId) => service.GetGuildDonationRankingForDonation(GuildId, donationId);

    public void Donate(IGuildDonation donation, int amount)
    {
        // The currency stands only in the template, so nothing is paid when that isn't known. The
        // cast throws for any IGuildDonation that isn't a VOGuildDonation.
        if (GetDonationTemplate(donation.TemplateId) is { } template)
            payments.ExecuteRequest(new DonateRequest((VOGuildDonation)donation, new VOPrice(amount, template.Currency)));
    }

    public void StartDonation(IGuildDonationTemplate template) => service.StartDonation($"{template.Id}", GuildId);

    public void RedeemDonation(IGuildDonation donation) => service.RedeemDonation($"{donation.Id}", GuildId);

    /// <summary>
    /// The template's id is itself the key of its text. A type other than the three known ones
    /// gives an empty message, and missing Params count as an amount of 0.
    /// </summary>
    public Entry FormatLogEntry(VOGuildDonationLogEntry entry) => new()
    {
        Type = entry.Type, Time = entry.Time, Username = entry.Params?.Value<string>("member_username"),
        Message = entry.Type switch
        {
            "donated" => Loca.Get(
                "log_guild_donation_donated", "amount", StringUtils.FormatNumber(entry.Params?.Value<long>("amount") ?? 0),
                "currency", Loca.Get($"currency_{entry.Params?.Value<string>("currency")}"),
                "description", Loca.Get($"{entry.DonationTemplateId}")),
            "started" or "redeemed" => Loca.Get($"log_guild_donation_{entry.Type}", "description", Loca.Get($"{entry.DonationTemplateId}")),
            _ => "",
        },
    };

    /// <summary>
    /// Without a member or a joining time the answer is false.
    /// </summary>
    public bool MayDonate() => guilds.UserMember?.Created is { } joined
        && Probation.IsOver(joined.ToLong(), guilds.Guild?.Created?.ToLong(), EpochTime.NOW().ToLong(), ProbationDays);

    public void ShowDonationBlockedPopup()
    {
        // The number of days is cut to a whole one, while the end is reckoned with the fraction:
        // 1.5 days are shown as 1, but the date lies 1.5 days after joining.
        if (guilds.UserMember?.Created is not { } joined) return;
        var end = new EpochTime(Probation.EndOf(joined.ToLong(), ProbationDays));
        bus.Show(new ShowTextMessage(
            this,
            Loca.Get(
                "popup_guild_donation_blocked_after_join_content", "days", $"{(int)ProbationDays}",
                "datetime", DateUtils.LocalDateString(end)),
            Loca.Get("popup_guild_donation_blocked_after_join_title"), "icon_guild_enter"));
    }

    /// <summary>What was redeemed meanwhile, also by others, has changed the guild.</summary>
    private void OnDonations(List<VOGuildDonation>? received)
    {
        // Compared before the old list is replaced. Going from one redeemed to two fetches the
        // guild, one to one doesn't; the first list always does, since a null count differs from
        // any number.
        if (received is not null && donations?.Count(IsRedeemed) != received.Count(IsRedeemed)) service.GetGuild();
        (donations, DonationsOutdated) = (received, false);
        bus.Publish(new DonationsChangedMessage(this));

        static bool IsRedeemed(VOGuildDonation donation) => donation.Redeemed is not null;
    }

    private void OnStarted(GuildDonationResult answer)
    {
        // Set before publishing and whatever the result, because the window refreshes on this
        // message and is to get a new list even after a failure.
        DonationsOutdated = true;
        bus.Publish(new DonationStartedMessage(this, answer.DonationId, answer.Result));
    }

    private void OnRedeemed(GuildDonationResult answer)
    {
        DonationsOutdated = true;
        service.GetGuild();
        // It may be an event, which is to begin at once.
        service.GetCurrentGuildEvent();
        bus.Publish(new DonationRedeemedMessage(this, answer.DonationId, answer.Result));
    }

    private void OnRanking(List<GuildDonationRankingEntry> entries)
    {
        DonationRankingEntries = entries;
        bus.Publish(new DonationRankingChangedMessage(this, entries));
    }

    /// <summary>
    /// This ranking isn't kept: it travels only in the message, and DonationRankingEntries stays as
    /// it was.
    /// </summary>
    private void OnRankingForDonation(DonationRankingForDonationResponse ranking) =>
        bus.Publish(new DonationRankingForDonationChangedMessage(this, ranking.Entries, ranking.DonationId));
}
