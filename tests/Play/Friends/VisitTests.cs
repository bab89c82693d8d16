using Halvorn.Fennic.Games.Minigames;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Social.Friends.Views;
using Halvorn.Tests.Play.Minigames;
using Halvorn.Tests.Play.Shop;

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
        game.Start(player => player.Level(12).Named("Ada").Features("friends").Friend("Tilda"));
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
        game.Start(player => player.Level(12).Named("Ada").Features("friends").Diamonds(5).Friend("Leni").Friend("Priya"));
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

    /// <summary>The window of friends opens by itself for those who come from a visit.</summary>
    private void Choose(string friend)
    {
        if (game.Host.World.Find<FriendsWindow>() is null or { IsOpen: false })
        {
            game.ChooseFromMenu("Friends");
            if (game.Shows("My friends")) game.Click("My friends");
        }
        game.Click(friend);
        game.Run(0.5);
    }

    private void Visit(string friend)
    {
        Choose(friend);
        game.Click("Visit");
        game.Until(() => game.Service<IInstanceManager>().Switching, "the player is on his way");
        game.Arrive();
        Assert.True(game.Shows($"{friend}'s zoo"));
    }

    private void GoHome()
    {
        game.Until(() => game.Service<IInstanceManager>() is { IsOwn: true, Switching: false }, "the player is at home");
        game.Arrive();
        game.Until(() => game.Host.World.Find<FriendsWindow>() is { IsOpen: true }, "he sees his friends");
        Assert.False(game.Shows("LeaveButton"));
    }

    private void BeRefused(string friend)
    {
        Choose(friend);
        Assert.False(game.CanClick("Visit"));
        Friends.Visits.VisitFriend(Friends.Friends.Single(one => one.Name == friend));
        game.Answer("OK");
        Assert.False(game.Service<IInstanceManager>().Switching);
    }
}
