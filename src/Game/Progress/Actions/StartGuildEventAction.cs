/*
 * Holds the id of the event to start, and leaves the execution to VOGuildAction.
 */
using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Social.Guilds;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Starts an event for a guild.</summary>
public class StartGuildEventAction : VOGuildAction
{
    [TypeConverter(typeof(GuildEventFieldConverter))]
    public string EventId { get; set; } = "";
}
