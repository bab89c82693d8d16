using Halvorn.Core.Messages;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Ui.Loading;

namespace Halvorn.Tests.Play.Screenshots;

/// <summary>
/// Leaves pictures of the story and the loading screens, and those of "-uiTest", in other sizes and languages, to be looked at:
/// <code>
/// ./test AllScreens --explicit only                                            all of them, which takes hours
/// FENNIC_SCREENS="DE-1024x600 Shop Animals" ./test AllScreens --explicit only  those with one of the words in their names
/// </code>
/// </summary>
public sealed class AllScreens : PlayTest
{
    private static readonly string[] Words =
        (Environment.GetEnvironmentVariable("FENNIC_SCREENS") ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);

    [Theory(Explicit = true)]
    [InlineData("EN", 1280, 720)]
    [InlineData("DE", 1280, 720)]
    [InlineData("EN", 1024, 600)]
    [InlineData("DE", 1024, 600)]
    [InlineData("EN", 1920, 1080)]
    [InlineData("DE", 1920, 1080)]
    [InlineData("DE", 1024, 768)]
    [InlineData("EN", 3840, 2160)]
    public void Pictures(string language, int width, int height)
    {
        var series = $"{language}-{width}x{height}";
        Assert.SkipUnless(Words is [] || Words[0] == series, "Nobody asked for it.");
        series = $"screens-{series}";
        (game.Language, game.Size, game.Intro, game.HeadStart, game.Achievements) = (language, (width, height), Words.Length < 2, true, true);
        game.StartServer();
        game.Open();
        game.Picture($"{series}/start");
        game.WaitForPlayer();
        if (Words.Length < 2) PictureBeginning(series);
        else game.EnterPark();

        var folder = Path.Combine(TestGame.Artifacts, series);
        game.Host.World.Clock.Scale = PlayerCommandLineParams.Haste;
        string[] wanted = [.. Words.Skip(1)];
        foreach (var run in (ScreenshotRun[])[
            new WindowScreenshots(folder) { Wanted = wanted }, new NotificationScreenshots(folder) { Wanted = wanted }])
        {
            run.Mainroutine = run.Start(run.ScreenShotTestStart());
            game.Until(() => run.Mainroutine is null, "all pictures are taken", 3600);
        }
        // The server knows nothing of the samples.
        game.Kill();
    }

    /// <summary>The story, the clouds and what is behind the loading screens.</summary>
    private void PictureBeginning(string series)
    {
        for (var page = 1; game.Shows("Words"); page++)
        {
            game.Picture($"{series}/story-{page}");
            game.Click("IconButton");
        }
        game.Run(0.5);
        game.Picture($"{series}/clouds");
        game.Run(3);

        var bus = game.Service<IMessageBus>();
        foreach (var background in Enum.GetValues<LoadingBackground>())
        {
            bus.Publish(new ShowLoadingScreenMessage("", this, background));
            game.Run(0.5);
            game.Picture($"{series}/loading-{background}");
        }
        bus.Publish(new HideLoadingScreenMessage(this, true));
        game.Run(3);
    }
}
