/*
 * Covers the guild hall as a building: buying and placing it, and the pin that shows above it when
 * there is news from the guild. The first test ends while the hall is still unfinished, the second
 * places a finished one during preparation. News is made directly on the server, and the game has
 * to find it by itself.
 */
using Halvorn.Engine.Input;
using Halvorn.Fennic.Server.Features.Guilds;
using Halvorn.Fennic.Social.Guilds.Board;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>The guild hall stands in the park and leads to the guild.</summary>
public sealed class HallTests : PlayTest
{
    private const string Hall = "building_guild";

    [Fact]
    public void A_hall_is_bought_at_level_18_and_leads_to_the_guild_once_it_is_finished()
    {
        game.Start(player => player.Level(18).Coins(10500).Features("shop").InGuild());
        game.OpenShop("Buildings", "Facilities");
        game.Drag("Guild hall", 28, 28);
        game.Picture("guild-hall-placing");
        game.Click("ConfirmButton");
        game.Run(1);
        // Escape ends the placing, so that the click below reaches the hall itself.
        game.Player.Press(Key.Escape);
        game.Run(1);
        game.SendBatch();
        game.Click(game.Thing(Hall));
        game.Run(0.5);
        game.Picture("guild-hall-built");
        // The hall was only just placed and is not finished, so its menu must not lead to the
        // guild yet.
        Assert.False(game.CanClick("icon_guild_enter"));
    }

    [Fact]
    public void A_pin_over_the_hall_tells_that_somebody_has_written()
    {
        game.Start(player => player.Level(18).InGuild().Place(Hall, 28, 28));
        game.Until(() => game.Guilds.Guild is not null, "the guild is there");
        // This first fetch settles what is already known; without it the check for no pin could
        // meet older news.
        game.Guilds.GetNotificationManager().FetchGuildNotifications(pinnedOnly: false, forceUpdate: true);
        game.Run(10);
        Assert.Null(TestGame.PinOf(game.Thing(Hall)));
        game.OnServer(player =>
        {
            // Marks the notifications of the guild as changed now, without writing any message.
            Fennic.Server.Features.Guilds.Guilds.Of(player)!.Touch(GuildArea.Notifications, player.Now);
            return true;
        });
        game.Until(() => TestGame.PinOf(game.Thing(Hall)) is not null, "the pin is there", 130);
        game.Picture("guild-hall-pin");
        game.ClickPin(game.Thing(Hall));
        game.SeeWindow(nameof(GuildNotificationWindow));
        game.Click("Overview");
        game.Run(1);
        game.Player.Press(Key.Escape);
        // The pin goes once the notifications have been seen, though not at once, so the test
        // waits for it.
        game.Until(() => TestGame.PinOf(game.Thing(Hall)) is null, "the pin is gone", 70);
        game.Click(game.Thing(Hall));
        game.Run(0.5);
        game.Picture("guild-hall-member");
    }
}
