/*
 * Walks one element through popping in, staying, closing by itself and being closed by hand, on a
 * screen whose clock moves with Wait.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Ui.Kit.Effects;

namespace Halvorn.Tests.Game.Ui.Kit;

public sealed class AppearingEffectsTests : IDisposable
{
    private readonly GameScreen screen = new();

    [Fact]
    public void It_swells_up_stays_and_leaves_by_itself()
    {
        var gone = 0;
        var element = screen.Add(new Element());
        var effects = element.Object.Add(new AppearingEffects
        {
            PopInTime = 1, PopOutTime = 1, DestroyAfterwards = false, AppeareanceTimeLimit = 3, DisappearedDelegate = _ => gone++,
        });
        effects.Init();
        effects.PopIn(animate: true);
        Assert.Equal(0, element.Transform.LocalScale.X);

        screen.Wait(1.5);
        Assert.Equal(1, element.Transform.LocalScale.X);
        // This makes 3.1 seconds since PopIn, and the limit of 3 has the pop-in's own second in
        // it, so closing has begun but not ended.
        screen.Wait(1.6);
        Assert.True(effects.IsClosing);
        Assert.False(element.BlocksPointer);

        // Popping in again takes back the closing under way, so the callback has counted nothing
        // yet.
        effects.PopIn(animate: false);
        screen.Wait(2);
        Assert.True(element.Object.Active && element.BlocksPointer);
        Assert.Equal(0, gone);

        effects.PopOut(destroyAfterwards: false);
        screen.Wait(1.1);
        Assert.False(element.Object.Active);
        Assert.Equal(1, gone);
    }

    public void Dispose() => screen.Dispose();
}
