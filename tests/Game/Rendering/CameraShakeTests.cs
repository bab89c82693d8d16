/*
 * Checks that a camera shake leaves no trace of itself in the position or rotation of the window
 * it shakes. Effects are published on the screen's bus, an EffectManager below the window takes
 * them up, and Wait lets the time pass in which they run. The manager has to exist before the
 * first message.
 */
using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Tests.Game.Ui;

namespace Halvorn.Tests.Game.Rendering;

public sealed class CameraShakeTests : IDisposable
{
    private readonly GameScreen screen = new();

    [Fact]
    public void What_shakes_rests_where_it_was_or_where_others_have_put_it()
    {
        var window = screen.Add(new Element());
        window.Object.Create("Effects").Add<EffectManager>();
        var place = window.Transform;
        var (over, most) = (false, 0f);
        var shake = new CameraShakeEffect(1, 1, window.Object, 50);
        shake.SetOnDoneCallback(() => over = true);
        screen.Bus.Publish(new EffectMessage(this, shake));

        for (var i = 0; i < 10; i++)
        {
            screen.Wait(0.03);
            most = Math.Max(most, place.LocalPosition.Length());
        }
        Assert.InRange(most, 5, 40);
        // Set 0.3 seconds into the shake, so the end has to respect a place given from outside
        // instead of restoring the one from the beginning.
        place.LocalPosition = new Vector3(100, 0, 0);
        screen.Wait(1);
        Assert.True(over);
        Assert.Equal(100, place.LocalPosition.X, 0.001f);
        Assert.Equal(1, place.LocalRotation.W, 0.001f);

        // One begins while another one still goes on.
        for (var i = 0; i < 3; i++)
        {
            // A shake that took the shaken place of the one before for the resting place would
            // leave an offset behind, hence the exact comparison below.
            screen.Bus.Publish(new EffectMessage(this, new CameraShakeEffect(1, 0.3f, window.Object, 50)));
            screen.Wait(0.1);
        }
        screen.Wait(1);
        Assert.Equal((100, 1), (place.LocalPosition.X, place.LocalRotation.W));
    }

    public void Dispose() => screen.Dispose();
}
