/*
 * Publishes seven visual effects at once, from flying icons to fireworks, and checks that each one
 * reports its end. The local Play function ties a name to the callback of an effect, and the list
 * of names then shows what ended and in which order.
 */
using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Tests.Play;

public sealed class EffectTests : PlayTest
{
    [Fact]
    public void What_is_collected_flies_to_where_it_is_counted()
    {
        game.Expect("Nothing");
        game.Start();
        var bus = game.Service<IMessageBus>();
        var over = new List<string>();
        var (level, coin) = (IconUtils.GetIcon("icon_level"), IconUtils.GetIcon("icon_currency_default"));
        Play("many", new CollectEffect(level, new(-300, -100), LevelBar.XP_DROP_LOCATION, 250, true, "XPSparcleEffect"));
        Play("few", new CollectEffect(coin, new(0, -100), BalanceWidget.DEFAULT_DROP_LOCATION, 3, true, "DroppedResourceEffect"));
        Play("none", new CollectEffect(coin, default, default, 0, true, "DroppedResourceEffect"));
        Play("hand", new AnimatedEffect(new(300, -200), "TutorialHandDragLeft"));
        Play("missing", new ParticleVisualEffect(default, default, "Nothing"));
        Play("stars", new ParticleVisualEffect(new Vector3(25, 0, 20), new Vector3(0, 2, 0), "3DFirework"));
        Play("dust", new EntityPlacementEffect(new Vector3(20, 0, 20), 4, "DustBurst"));
        game.Run(1.35);
        game.Picture("effects");
        // An effect with an amount of zero and one whose name leads to nothing have nothing to
        // play, so they end ahead of the rest, in the order they were published.
        Assert.Equal(["none", "missing"], over.Take(2));
        // Seven is the number of Play calls above, so the two must be changed together. A callback
        // that never comes makes the wait fail.
        game.Until(() => over.Count == 7, "all are over");

        void Play(string name, AbstractVisualEffect effect)
        {
            // Attached before publishing, because an effect with nothing to show may be over at
            // once.
            effect.SetOnDoneCallback(() => over.Add(name));
            bus.Publish(new EffectMessage(this, effect));
        }
    }
}
