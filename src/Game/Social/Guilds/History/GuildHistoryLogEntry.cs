/*
 * Fills a row of the log from an entry and hides it again; each fill sets all three texts, so
 * nothing stays from the entry before.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.SystemLog.Shared;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Social.Guilds.History;

/// <summary>A line of a guild's log, with the time of the player's own clock.</summary>
public sealed class GuildHistoryLogEntry : ViewModelBehavior
{
    public Text Time = null!, Username = null!, Message = null!;

    public void UpdateComponent(IEntry entry)
    {
        Time.Content = entry.Time is null ? "" : DateUtils.LocalDateString(entry.Time);
        Username.Content = entry.Username ?? "";
        // Without a name the whole object goes, not just its words.
        Username.Object.ActiveSelf = entry.Username is not null;
        Message.Content = entry.Message;
        Object.ActiveSelf = true;
    }

    public void Reset() => Object.ActiveSelf = false;
}
