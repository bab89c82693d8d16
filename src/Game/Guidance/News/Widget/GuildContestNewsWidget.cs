/*
 * Shows the reminder on the first check of a day that finds an active contest, and opens the
 * contest window at a click.
 */
using System.Globalization;
using Halvorn.Engine.Device;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Social.Guilds;

namespace Halvorn.Fennic.Guidance.News.Widget;

/// <summary>Reminds the player once a day that his guild takes part in a contest.</summary>
public sealed class GuildContestNewsWidget : NewsWidget
{
    private const string LastReminder = "contests_last_reminder";

    /// <summary>
    /// The reminder has been shown but not followed, so a window that comes back may repeat it.
    /// </summary>
    private bool waits;

    private IGuildManager? Guilds => Services.GetService<IGuildManager>();

    [Operation]
    public void OpenContestWindow()
    {
        waits = false;
        Guilds!.GetContestManager().ShowWindow();
    }

    /// <summary>
    /// RemindsToday must stay last: it uses up the day's reminder, so it is asked only if there is
    /// a contest to tell of.
    /// </summary>
    protected override bool HasNews() => waits =
        Guilds is { UserMember: not null } guilds && guilds.GetContestManager().HasActiveContests
        && ((waits && Object.FindAbove<NewsWindow>()!.ComesBack) || RemindsToday());

    /// <summary>
    /// Compares calendar days, not hours: after 23:50, 00:10 reminds again.
    /// </summary>
    private bool RemindsToday()
    {
        var (preferences, now) = (World.System<Preferences>(), EpochTime.NOW());
        if (!long.TryParse(preferences.Text(LastReminder, "0"), CultureInfo.InvariantCulture, out var last)
            || new EpochTime(last).DateTime.Date == now.DateTime.Date) return false;
        preferences.Set(LastReminder, now.ToLong().ToString(CultureInfo.InvariantCulture));
        preferences.Save();
        return true;
    }
}
