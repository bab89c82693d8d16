/*
 * Lists three windows to be pictured. Two are given by their type alone, while the application
 * popup also gets a lambda that builds an invented guild for it. The creation time is read when
 * that lambda runs, so it differs from run to run.
 */
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <summary>Shows the windows of applications and invitations for their pictures.</summary>
internal sealed class GuildInviteScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(GuildInvitesWindow)),
        new(typeof(GuildApplicantInvitesWindow)),
        Popup<GuildApplicationNotification>(
            static () => new GuildApplicationNotificationData
            {
                Guild = new()
                {
                    Id = "sample", Name = "The Paper Lions", Description = SampleText, CreatedTime = EpochTime.NOW(), CurrentLevel = 2,
                    CurrentMembers = 2, MaxMembers = 5, LanguageCode = "DE", LeadName = "Ida", ParticipatedContests = 2,
                },
            }),
    ];
}
