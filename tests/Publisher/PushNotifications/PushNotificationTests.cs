/*
 * Checks which notes the service hands to the desktop when the game pauses, and when they are
 * shown. Notes are scheduled first, OnPause(true) hands them over, and stepping the stage's clock
 * past their due times fills the list of shown titles.
 */
using Halvorn.Engine.Device;
using Marvet.PushNotifications;
using Marvet.Services.Core;

namespace Halvorn.Tests.Publisher.PushNotifications;

public sealed class PushNotificationTests
{
    private readonly Stage stage = new();
    private readonly Service service = ServiceManager.Register<Service>();
    private readonly List<string> shown = [];

    public PushNotificationTests() => stage.World.System<DesktopNotes>().Shown += (_, title, _) => shown.Add(title);

    private DateTime Now => stage.World.Clock.UtcNow;

    [Fact]
    public void Notes_are_handed_over_in_their_order_without_those_that_the_player_sees_himself()
    {
        Note[] notes = [new("third", Now.AddHours(3), 3), new("first", Now.AddHours(1), 1), new("second", Now.AddHours(2), 2)];
        foreach (var note in notes) service.ScheduleNotification(note);
        // The pause is expected to last 5400 seconds. The note due after one hour falls within it
        // and stays unsent. Badge numbers follow the due times, not the order of scheduling.
        service.OnPause(true, expectedLength: 90 * 60);
        Assert.Equal([(true, 3), (false, 1), (true, 2)], notes.Select(static note => (note.IsSent, note.BadgeNumber)));

        // Another one about the same thing takes its place, also when it has been handed over.
        service.ScheduleNotification(new Note("again", Now.AddHours(4), 2));
        Assert.False(notes[2].IsSent);
        // At 3.5 hours "third" is past its time, "again" is due at 4, and "second" has given way
        // to it because both have id 2.
        stage.Frame(3.5 * 3600);
        stage.Frame(1);
        Assert.Equal(["third"], shown);

        service.OnPause(false, expectedLength: 0);
        service.OnPause(true, expectedLength: 0);
        stage.Frame(3600);
        stage.Frame(1);
        Assert.Equal(["third", "again"], shown);
    }

    /// <summary>
    /// Hours count from local midnight: 22 and 33 (9:00 the next day) both move to 34, which is
    /// 10:00, while 47 is 23:00 of the following night and stays.
    /// </summary>
    [Theory]
    [InlineData(21.5, 21.5)]
    [InlineData(22, 34)]
    [InlineData(33, 34)]
    [InlineData(35, 35)]
    // Only the coming night counts.
    [InlineData(47, 47)]
    public void Nobody_is_disturbed_at_night(double dueHour, double shownHour)
    {
        const int HoursAhead = 9;
        stage.Zone = TimeZoneInfo.CreateCustomTimeZone("far away", TimeSpan.FromHours(HoursAhead), null, null);
        // This is local midnight in UTC as long as the clock stands at 00:00 UTC, which is 9:00
        // local time.
        var midnight = Now.AddHours(-HoursAhead);
        service.ScheduleNotification(new Note("note", midnight.AddHours(dueHour), 1));
        service.OnPause(true, expectedLength: 0);
        // For 34 shown hours this is 25 hours less 10 seconds. The next frame ends 9 seconds
        // early, and the two after it pass the time.
        stage.Frame((midnight.AddHours(shownHour) - Now).TotalSeconds - 10);
        stage.Frame(1);
        Assert.Empty(shown);
        stage.Frame(10);
        stage.Frame(1);
        Assert.Equal(["note"], shown);
    }

    private sealed class Service : PushNotificationService<BasePushNotificationData>;

    private sealed class Note(string title, DateTime fireTime, int id) : BasePushNotificationData(title, "", fireTime, id);
}
