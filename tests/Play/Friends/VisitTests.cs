using Halvorn.Fennic.Games.Minigames;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Tests.Play.Minigames;

namespace Halvorn.Tests.Play.Friends;

/// <summary>The player helps in the parks of friends.</summary>
public sealed class VisitTests : PlayTest
{
    private IFriendsManager Friends => game.Service<IFriendsManager>();
    private IMinigame Minigame => Friends.Visits.GetVisitingFriend()!.ActiveMinigame!;

    [Theory]
    [InlineData(MinigameType.HuntCrows)]
    [InlineData(MinigameType.Balloons)]
    [InlineData(MinigameType.CatchAnimals)]
    public void Who_has_played_a_game_to_its_end_has_helped_and_comes_back_tomorrow(MinigameType type)
    {
        game.Start(player => player.Level(12).Friend("Tilda"));
        Visit("Tilda");
        // Another visit has another game.
        for (var tries = 0; tries < 6 && Minigame.Type != type; tries++)
        {
            game.Click("Home");
            GoHome();
            Visit("Tilda");
        }
        game.Run(2);
        game.Picture($"visit-{type}");
        var (xp, points) = (game.Xp, game.Balance(Currency.Friend_point));
        game.PlayToTheEnd(Minigame);
        game.Popup<MinigameFinishedNotification>();
        game.Run(1);
        game.Picture($"visit-{type}-finished");
        game.SendBatch();
        Assert.Equal((true, points + 1), (game.Xp > xp, game.Balance(Currency.Friend_point)));
        game.Answer("Home");
        GoHome();
        game.Agree();

        BeRefused("Tilda");
        game.Restart();
        BeRefused("Tilda");
        game.Pass(TimeSpan.FromDays(1));
        game.Run(1);
        Visit("Tilda");
    }

    [Fact]
    public void From_one_friend_it_goes_on_to_the_next_where_a_diamond_does_the_rest()
    {
        game.Start(player => player.Level(12).Diamonds(5).Friend("Leni").Friend("Priya"));
        Visit("Leni");
        game.Click("AccelerateButton");
        game.Run(0.6);
        game.Picture("visit-pay");
        game.Answer("Yes");
        game.Popup<MinigameFinishedNotification>();
        Assert.Equal(4, game.Diamonds);
        game.Answer("Yes");
        game.Arrive();
        game.Until(() => Friends.Visits.GetVisitingFriend() is { Friend.Name: "Priya", ActiveMinigame: not null }, "the next friend's park is there");
        Assert.True(game.Shows("Priya's zoo"));
        game.PlayToTheEnd(Minigame);
        game.Answer("Home");
        GoHome();
        Assert.Equal(2, game.Balance(Currency.Friend_point));
    }

    private IFriend FriendCalled(string name)
    {
        game.Until(() => Friends.Friends.Any(friend => friend.Name == name), $"{name} is there");
        return Friends.Friends.Single(friend => friend.Name == name);
    }

    private void Visit(string friend)
    {
        Friends.Visits.VisitFriend(FriendCalled(friend));
        Assert.True(game.Service<IInstanceManager>().Switching);
        game.Arrive();
        Assert.True(game.Shows($"{friend}'s zoo"));
    }

    private void GoHome()
    {
        game.Until(() => game.Service<IInstanceManager>() is { IsOwn: true, Switching: false }, "the player is at home");
        game.Arrive();
        Assert.False(game.Shows("LeaveButton"));
    }

    private void BeRefused(string friend)
    {
        Friends.Visits.VisitFriend(FriendCalled(friend));
        Assert.False(game.Service<IInstanceManager>().Switching);
        game.Answer("OK");
    }
}
