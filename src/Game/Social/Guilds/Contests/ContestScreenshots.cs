using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Guidance.News;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>Shows the windows of contests for their pictures.</summary>
internal sealed class ContestScreenshots : ScreenshotCatalogue
{
    private const int Day = 24 * 60 * 60;

    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(GuildContestWindow)),
        new(typeof(GuildContestParticipationWindow)),
        new(typeof(PastContestsWindow)),
        Popup<GuildContestParticipationInfoNotification>(
            static () => new GuildContestParticipationInfoNotificationData { Contest = Sample, ParticipateEnabled = true }),
        Popup<GuildContestDonationNotification>(static () => new GuildContestDonationNotificationData { Contest = Sample }),
        Popup<GuildContestRewardsInfoNotification>(
            static () => new GuildContestRewardsInfoNotificationData { Contest = Sample, TemplateId = Sample.TemplateId }),
        Popup<GuildContestRewardsNotification>(static () => new GuildContestRewardsNotificationData
        {
            Reward = new()
            {
                ContestId = "sample", TemplateId = Sample.TemplateId, ProductId = Sample.ProductId, Rank = 3,
                RewardAction = new AddProductAction { ProductId = Sample.RewardProductId, Amount = 4 },
            },
        }, "button_redeem"),
        Popup<GuildContestGlobalRankingNotification>(static () => new GuildContestGlobalRankingNotificationData { Contest = Sample }),
        Popup<GuildContestGuildRankingNotification>(static () => new GuildContestGuildRankingNotificationData
        {
            GuildScores = Sample.Score, ProductName = Sample.Product.Translation,
        }),
    ];

    /// <summary>The very first one: the server knows it, and its ranking.</summary>
    private static AnimalContest Sample
    {
        get
        {
            var template = ServiceLocator.GetService<IGuildManager>().GetContestManager().GetTemplates()[0];
            var variant = template.VariantInfos![0];
            return new()
            {
                Id = $"{template.Id}_18_0", TemplateId = $"{template.Id}", ProductId = variant.ProductId, RewardProductId = variant.Reward,
                Provider = "char_gardener", EndData = EpochTime.FromDelta(2 * Day),
            };
        }
    }
}
