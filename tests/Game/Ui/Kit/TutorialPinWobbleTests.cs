/*
 * Checks that TutorialPinWobble makes the objects below its own swell for a moment and stops doing
 * so once the user has finished the tutorial.
 */
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Ui.Kit.Effects;
using Halvorn.Tests.Game.Users;

namespace Halvorn.Tests.Game.Ui.Kit;

public sealed class TutorialPinWobbleTests : IDisposable
{
    private readonly GameScreen screen = new();

    [Fact]
    public void Pins_swell_and_settle_until_the_tutorial_is_finished()
    {
        var user = new TestUser();
        screen.Services.RegisterInstance<IUserManager>(null, user);
        var wobble = screen.Add(new TutorialPinWobble());
        // The pin is made after the wobble was added, so children that come later must be found
        // too.
        var pin = wobble.Object.Create("Pin");
        screen.Wait(5.1);
        Assert.True(pin.Transform.LocalScale.X > 1.1f);
        screen.Wait(1);
        Assert.Equal(1, pin.Transform.LocalScale.X, 0.01f);

        user.User.TutorialFinished = true;
        // By now 5.1 seconds have passed since the swelling was seen, as many as lay before it, so
        // a wobble that still kept this rhythm would be swollen again.
        screen.Wait(4.1);
        Assert.Equal(1, pin.Transform.LocalScale.X, 0.01f);
    }

    public void Dispose() => screen.Dispose();
}
