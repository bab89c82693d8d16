using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>Shows the windows of donations for their pictures.</summary>
internal sealed class DonationScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(GuildDonationRankingWindow)),
        new(typeof(GuildDonationHistoryWindow)),
        Popup<SelectGuildDonateActionNotification>(
            static () => new SelectGuildDonateActionNotificationData { Title = SampleTitle, DonationTemplates = Templates }),
        Popup<GuildDonateNotification>(static () => new GuildDonateNotificationData
        {
            Title = SampleTitle,
            Donation = new VOGuildDonation { Id = "sample", TemplateId = $"{Templates[0].Id}", Donated = Templates[0].Price / 3 },
        }),
    ];

    private static IReadOnlyList<IGuildDonationTemplate> Templates =>
        ServiceLocator.GetService<IGuildManager>().GetDonationManager().GetGuildDonationTemplates();
}
