using Halvorn.Engine.Hosting;
using Halvorn.Fennic.App.Links;
using Halvorn.Tests.Game.Ui;

namespace Halvorn.Tests.Game.Links;

public sealed class DeepLinkTests
{
    [Theory]
    [InlineData("fennic://recruit_friend/4711?from=mail", DeepLinkType.recruit_friend, "4711")]
    [InlineData("fennic://RECRUIT_FRIEND/4711/", DeepLinkType.recruit_friend, "4711 ")]
    [InlineData("fennic://1/4711", DeepLinkType.recruit_friend, "4711")]
    [InlineData("fennic://item/4711", null, "")]
    [InlineData("fennic://recruit_friend:80/4711", null, "")]
    [InlineData("nonsense", null, "")]
    public void Only_links_that_are_understood_reach_the_game(string link, DeepLinkType? type, string parameters)
    {
        using var screen = new GameScreen();
        DeepLinkMessage? message = null;
        screen.Bus.Subscribe<DeepLinkMessage>(received => message = received);
        screen.Add(new ProcessDeepLinkManager());
        screen.Wait();
        screen.World.System<Lifecycle>().OpenLink(link);
        Assert.Equal((type, parameters), (message?.LinkType, string.Join(' ', message?.Parameters ?? [])));
    }
}
