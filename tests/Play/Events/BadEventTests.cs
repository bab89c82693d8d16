/*
 * Feeds broken events to both sides and checks that the sound ones remain. The server gets bad
 * rows added to its table before it starts, and the game's converter reads a JSON list in which a
 * bad entry stands before a good one.
 */
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Progress.Events;

namespace Halvorn.Tests.Play.Events;

/// <summary>What is wrong with one event costs that one only.</summary>
public sealed class BadEventTests : PlayTest
{
    [Fact]
    public void The_server_leaves_out_events_that_can_not_be()
    {
        // Columns are separated by tabs. Among the faults are an unknown kind, a day 40 in a month
        // 13 and an end of -2.
        string[] bad =
        [
            "bad_kind\tPartyEvent\t03-01\t9\t0\tchance=1\tA\tB", "bad_day\tXpEvent\t13-40\t9\t0\tchance=1\tA\tB",
            "bad_end\tXpEvent\t03-01\t-2\t0\tchance=1\tA\tB", "bad_calendar\tCalendarEvent\t05-25\t9\t0\ticon=x rewards=may\tA\tB",
        ];
        game.AddRows("events", bad);
        game.Events = true;
        game.Start(player => player.Level(20));
        Assert.Equal(["19_03_cb_ice"], game.CurrentEvents.CurrentEvents.Select(joined => joined.EventId));
        Assert.DoesNotContain(game.CurrentEvents.Templates, template => $"{template.Id}".StartsWith("bad"));
    }

    [Theory]
    [InlineData("""{"_id":"a","type":"PartyEvent"}"""), InlineData("""{"_id":"a","type":"XpEvent","start_date":9,"end_date":5,"remove_date":9}""")]
    [InlineData("""{"_id":"a","type":"XpEvent","start_date":9}"""), InlineData("""{"_id":"a","type":"XpEvent","xp_bonuses":"many"}""")]
    [InlineData("7"), InlineData("""{"_id":"a","type":"EventManager"}""")]
    public void The_game_leaves_out_events_that_it_can_not_read(string bad)
    {
        // Even the good event carries a bonus of unknown type. Only that bonus is dropped: the
        // event is read, but has no modifiers.
        const string Good = """{"_id":"b","type":"XpEvent","start_date":1,"end_date":2,"remove_date":2,"xp_bonuses":[{"type":"Unknown"}]}""";
        var read = new ClientJsonConverter().DeserializeObject<EventTemplateSet>($"[{bad},{Good}]")!;
        Assert.Equal("b", $"{Assert.Single(read.Templates).Id}");
        Assert.Empty(read.Templates[0].GetModifiers(active: true));
    }
}
