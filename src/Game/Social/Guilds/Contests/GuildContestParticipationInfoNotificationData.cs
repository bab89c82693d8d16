using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>The contest that the player may want to enter with his guild.</summary>
public sealed class GuildContestParticipationInfoNotificationData : BaseNotificationData
{
    public required IGuildContest Contest { get; init; }

    /// <summary>He can sign it up.</summary>
    public bool ParticipateEnabled { get; init; }

    /// <summary>The one that the guild is in.</summary>
    public IGuildContest? ActiveContest { get; init; }

    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
