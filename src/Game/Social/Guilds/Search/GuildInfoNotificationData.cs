/*
 * Carries the guild's id to the popup.
 */
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Guilds.Search;

/// <summary>Which guild a <see cref="GuildInfoNotification"/> tells of.</summary>
public sealed class GuildInfoNotificationData : BaseNotificationData
{
    public required string GuildId { get; init; }

    public override WindowMode WindowMode => WindowMode.ShowOverlay;

    /// <summary>
    /// Two are equal if they name the same guild; other data of notifications is never equal to
    /// this.
    /// </summary>
    public override bool Equals(INotificationData other) => other is GuildInfoNotificationData info && info.GuildId == GuildId;
}
