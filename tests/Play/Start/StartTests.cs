using Halvorn.Fennic.App.Users;

namespace Halvorn.Tests.Play.Start;

public sealed class StartTests : PlayTest
{
    [Fact]
    public void A_player_has_the_same_account_at_each_start()
    {
        game.Start();
        var first = game.Service<IUserManager>().User.SupportId;
        game.Restart();
        Assert.Equal(first, game.Service<IUserManager>().User.SupportId);
    }
}
