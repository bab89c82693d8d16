/*
 * Carries a calendar's icon and its doors.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Progress.Events.Hud;
using Halvorn.Fennic.Ui.Sprites;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Doors;

/// <summary>An event with a door for each of its days.</summary>
public class CalendarEvent : VOEventTemplate
{
    [JsonProperty] public string Icon { get; set; } = "";
    /// <summary>
    /// CalendarEventButton compares today with the number of doors: with 24 of them, day 25 shows
    /// the time left instead of a number.
    /// </summary>
    [JsonProperty] public List<VOCalendarEventReward> Rewards { get; set; } = [];

    public override EventButtonType EventButtonType => EventButtonType.CalendarEvent;

    public override Sprite? GetIcon() => IconUtils.GetIcon(Icon);
}
