/*
 * Brings the guild to a state in which the donation windows and popups have something to show.
 * Both initialisers run Collect, which asks for the donations, waits until they are known and, if
 * there are none and the player may, starts one and gives 1 to it. The popups' data come from
 * lambdas, so the donation is looked up when they are called and not when the list is made.
 */
using System.Collections;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Social.Guilds.Overview;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>Lets the guild collect for something, if the player may, and shows the windows and popups about it for their pictures.</summary>
internal sealed class DonationScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(GuildDonationHistoryWindow)),
        new(typeof(GuildDonationRankingWindow)),
        Popup<GuildDonateNotification>(
            static () => new GuildDonateNotificationData { Title = Loca.Get("guild_popup_donate_title"), Donation = Donation }),
        Popup<SelectGuildDonateActionNotification>(static () => new SelectGuildDonateActionNotificationData
        {
            Title = Loca.Get("guild_popup_select_donation_action_title"), DonationTemplates = Donations.GetGuildDonationTemplates(),
        }),
    ];

    private static IGuildManager Guilds => ServiceLocator.GetService<IGuildManager>();

    private static IGuildDonationManager Donations => Guilds.GetDonationManager();

    /// <summary>
    /// The list pattern matches neither null nor an empty list; both lead to a stand-alone donation
    /// built on the first template, so at least one template has to be known.
    /// </summary>
    private static IGuildDonation Donation => Donations.GetActiveDonations() is [var active, ..]
        ? active : new VOGuildDonation { TemplateId = $"{Donations.GetGuildDonationTemplates()[0].Id}" };

    public override IEnumerator InitializeWindows() => Collect();

    public override IEnumerator InitializeNotifications() => Collect();

    private static IEnumerator Collect()
    {
        yield return GuildScreenshots.SetupGuildData();
        Donations.RefreshDonations();
        yield return Await(static () => Donations.GetActiveDonations() is not null, "the guild's donations are known");
        // With a donation already running, a second pass starts and gives nothing more.
        if (Donations.GetActiveDonations() is [_, ..] || !GuildScreenshots.May(GuildDeed.RunDonations)) yield break;

        var level = Guilds.Guild!.CurrentLevel;
        // Needs a template whose MinLevel is exactly the guild's level, as First throws if there
        // is none.
        Donations.StartDonation(Donations.GetGuildDonationTemplates().First(template => template.MinLevel == level));
        // The list is asked for again only once it is marked as outdated; a refresh sent earlier
        // could bring one without the new donation.
        yield return Await(static () => Donations.DonationsOutdated, "the guild has begun to collect");
        Donations.RefreshDonations();
        yield return Await(static () => Donations.GetActiveDonations() is [_, ..], "the new donation is known");
        Donations.Donate(Donations.GetActiveDonations()![0], 1);
    }
}
