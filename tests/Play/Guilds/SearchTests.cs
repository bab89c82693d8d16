/*
 * Tests the search for guilds, opened through a Navigate message instead of a click in the park.
 * Found reads the names a player could click at the moment, and the tests wait on it after each
 * step, since results arrive later than the click. The search asks a player without a name for one
 * first, so tests that are not about this begin with a named player.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Social.Guilds.Invites;
using Halvorn.Fennic.Social.Guilds.Search;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Friends;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>A player looks for a guild.</summary>
public sealed class SearchTests : PlayTest
{
    /// <summary>
    /// Names of the guilds in rows that are active and can be clicked, so hidden rows do not count.
    /// A row without a guild is asked for as "-", which finds nothing to click and drops it before
    /// its name is read.
    /// </summary>
    private IReadOnlyList<string> Found => [.. game.Host.World.FindAll<GuildSuggestionViewModel>()
        .Where(row => row.Object.Active && game.CanClick(row.Guild?.Name ?? "-")).Select(row => row.Guild!.Name)];

    [Fact]
    public void He_says_his_name_turns_pages_sorts_and_applies()
    {
        game.Start(player => player.Level(20));
        Open();
        game.Click("Input");
        game.Player.Type("Ada");
        game.Click("Confirm");
        game.Answer("OK");
        game.Until(() => Found.Count == 10, "there is a page of guilds");
        game.Picture("guild-search");
        // Kept as a copy, because Found changes with the page.
        var first = Found;
        game.Click(game.Host.World.FindAll<IconButton>().First(button => button is { Icon: "arrow-right", Usable: true }));
        // The count is checked too: while a page loads the list may be empty, and an empty list
        // shares nothing with the first page.
        game.Until(() => Found.Count > 0 && !Found.Intersect(first).Any(), "there are others on the next page");
        var second = Found;
        game.Run(0.5);
        // Turns the wheel over the list itself and expects guilds that were on neither page
        // before.
        game.Player.Turn(game.SpotOn(game.Host.World.Find<GuildSearchWindow>()!.GuildList)!.Value, -1);
        game.Until(() => Found.Count > 0 && !Found.Intersect([.. first, .. second]).Any(), "the wheel leads on as well");

        game.Click("Experience");
        game.Click("Search");
        // The chosen order takes effect with Search, not with the click on the column.
        game.Until(() => Found is ["Muffin Monkeys", ..], "the weakest come first");
        game.Click("SearchField");
        game.Player.Type("TRUNK");
        game.Player.Press(Engine.Input.Key.Enter);
        game.Until(() => Found is ["Trunk and Treasure"], "it is found by its name");
        game.Click("Trunk and Treasure");
        game.Popup<GuildInfoNotification>();
        game.Until(() => game.Shows("We remember every birthday."), "the guild tells of itself");
        game.Run(1);
        game.Picture("guild-info");
        game.Click("Apply");
        game.Popup<GuildApplicationNotification>();
    }

    [Fact]
    public void Whoever_turns_a_page_while_he_types_can_still_search_for_that()
    {
        game.Start(player => player.Level(20).Named("Ada"));
        Open();
        game.Until(() => Found.Count == 10, "there is a page of guilds");
        game.Click("SearchField");
        game.Player.Type("TRUNK");
        game.Click(game.Host.World.FindAll<IconButton>().First(button => button is { Icon: "arrow-right", Usable: true }));
        // The text is typed but not searched for, so the next page is still a full one of all
        // guilds and not the single match.
        game.Until(() => Found.Count == 10, "the next page is of the same guilds");
        // The typed text must have outlasted the turning of the page, or this would search for
        // nothing.
        game.Click("Search");
        game.Until(() => Found is ["Trunk and Treasure"], "it is found by its name");
    }

    [Fact]
    public void Without_a_name_he_finds_none()
    {
        game.Start(player => player.Level(20));
        Open();
        // The question for his name lies over the search, so it takes two presses to be rid of
        // both.
        game.Player.Press(Engine.Input.Key.Escape);
        game.Player.Press(Engine.Input.Key.Escape);
        game.Until(() => !game.Shows("SearchField"), "the window has closed");
    }

    private void Open() => game.Service<IMessageBus>().Publish(new Navigate(this, typeof(GuildSearchWindow)));
}
