/*
 * Checks that friends appear as visitors in the player's park, who can be clicked, follow him to
 * other parks and vanish when the friendship ends. Walking finds them by their data provider and
 * Names reduces them to sorted names, which the tests compare after each change of park.
 * HeightOfName measures a name on the screen, so that its size can be compared between zooms and
 * parks. Visitors move about, so the tests look at them again or wait before they click.
 */
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Server.Features.Friends;
using Halvorn.Fennic.Server.Features.Neighbours;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Social.Friends.Views;
using Halvorn.Fennic.Social.Friends.Visitors;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Tests.Play.Minigames;

namespace Halvorn.Tests.Play.Friends;

/// <summary>Friends walk in the player's own park.</summary>
public sealed class FriendVisitorTests : PlayTest
{
    private IReadOnlyList<GameEntity> Walking => game.Waiting<FriendVisitorDataProvider>();

    /// <summary>
    /// Sorted, so that the comparisons don't depend on who came into the park first.
    /// </summary>
    private IReadOnlyList<string> Names =>
        [.. Walking.Select(static visitor => visitor.GetModule<FriendVisitorDataProvider>()!.Data.Friend.Name).Order()];

    [Fact]
    public void Who_has_helped_says_so_in_the_players_park_and_is_visited_from_there()
    {
        game.Start(player => player.Level(12).Named("Ada").Features("friends").Watered().WithoutEnclosures().Friend("Tilda").Friend("Sami").With(self =>
        {
            // Finds the friendship only because Friend("Tilda") was prepared earlier in the chain.
            // Her side of it is marked, not the player's: she has helped him, and so her pin asks
            // for help in return.
            var tilda = player.Feature<Acquaintances>().Between(self, Neighbourhood.IdOf("Tilda"))!;
            tilda.OtherThan(self).Helped = self.Now;
        }));
        game.Until(() => Names is ["Sami", "Tilda"], "both walk in the park");
        var tilda = Walking.Single(static visitor => visitor.GetModule<FriendVisitorDataProvider>()!.Data.Friend.Name == "Tilda");
        game.Until(() => TestGame.PinOf(tilda) is { Config.PinType: "friend_helped_pin" }, "she asks for help in return");
        game.LookAt(tilda.Spatial.Cell.X, tilda.Spatial.Cell.Y);
        game.Picture("friend-in-park");

        // The name over her head is as large from near as from afar.
        var bus = game.Service<IMessageBus>();
        // Taken before the zoom changes and compared with the value after it. Two pixels of
        // difference are allowed.
        var height = HeightOfName();
        bus.Publish(new ZoomCameraMessage(this, ZoomType.FIXED, 1, false, false));
        game.Run(1);
        Assert.Equal(height, HeightOfName(), tolerance: 2f);
        bus.Publish(new ZoomCameraMessage(this, ZoomType.REVERT, 0, false, false));
        game.Run(1);

        // She may have gone behind a house.
        for (var seconds = 0; seconds < 30 && !game.CanClick(tilda); seconds++)
        {
            // She walks on while the test waits, so the camera is set on her again after each
            // second, for 30 seconds at most.
            game.Run(1);
            game.LookAt(tilda.Spatial.Cell.X, tilda.Spatial.Cell.Y);
        }
        game.Click(tilda);
        game.Run(0.6);
        game.Picture("friend-menu");
        game.Click("icon_info");
        game.Until(() => game.Host.World.Find<FriendsWindow>() is { IsOpen: true }, "the window is open");
        game.Run(0.5);
        game.Picture("friend-window");
        game.Player.Press(Halvorn.Engine.Input.Key.Escape);
        game.Run(1);

        game.ClickPin(tilda);
        game.Arrive();
        Assert.True(game.Shows("Tilda's zoo"));
        game.Click("LeaveButton");
        // Both conditions are needed: the park must be his own and the change to it finished, or
        // the visitors would be counted too early.
        game.Until(() => game.Service<IInstanceManager>() is { IsOwn: true, Switching: false }, "the player is at home");
        game.Arrive();
        Assert.Equal(["Sami", "Tilda"], Names);
        // The visitor remembered from before the trip is still there, not just another one with
        // her name.
        Assert.Contains(tilda, Walking);
    }

    [Fact]
    public void They_follow_the_player_to_his_other_parks_but_leave_the_hospital_in_peace()
    {
        game.Start(player => player.Level(30).Named("Ada").Features("friends").Park("park_zaz_second").Park("park_zaz_rehab").Park("park_terra")
            .Friend("Sami"));
        game.Until(() => Names is ["Sami"], "he walks in the park");
        game.Run(1);
        var height = HeightOfName();
        game.Go("park_terra");
        game.Run(1);
        Assert.Equal(height, HeightOfName(), tolerance: 2f);
        game.Go("park_zaz_second");
        Assert.Equal(["Sami"], Names);
        game.Go("park_zaz_rehab");
        // The hospital is the one park here without visitors. Going on to the main park shows that
        // Sami was only kept out and not lost.
        Assert.Empty(Walking);
        game.Go("park_main");
        Assert.Equal(["Sami"], Names);
        game.Service<IFriendsManager>().Invites.DeleteInvite(game.Service<IFriendsManager>().Friends[0]);
        game.Answer("Delete");
        game.Run(1);
        // Asks for the relations anew after the deletion, then waits until the visitor has left
        // the park.
        game.Service<IFriendsManager>().RefreshRelations(prevent: false);
        game.Until(() => Walking is [], "he has gone");
    }

    /// <summary>In pixels.</summary>
    private float HeightOfName()
    {
        // Projects the name's position and the point one unit up its own axis onto the screen and
        // subtracts their Y values. With 340 for the upper point and 300 for the position, the
        // height would be 40. A change of camera or of the name's size shows in this difference.
        var (camera, name) = (game.Host.World.System<RenderStage>().MainCamera!, game.Host.World.Find<WorldUILookAtCamera>()!.Transform);
        return camera.ToScreen(name.FromLocal(Vector3.UnitY)).Y - camera.ToScreen(name.Position).Y;
    }
}
