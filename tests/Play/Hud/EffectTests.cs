/*
 * Sends effects through the message bus as the game does and judges them by when they report that
 * they are done. In the first test the local Play hooks a name onto the done callback, and the
 * shared list over collects the names in the order of ending. Effects with nothing to show have to
 * end before the others, and all ten have to end at some time. The second test listens for the
 * message that switches effects off and on around a window.
 */
using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Tests.Play.Hud;

public sealed class EffectTests : PlayTest
{
    [Fact]
    public void What_is_collected_flies_to_where_it_is_counted()
    {
        // The effect played as missing asks for something of this name.
        game.Expect("Nothing");
        game.Start();
        var bus = game.Service<IMessageBus>();
        var over = new List<string>();
        var (level, coin) = (IconUtils.GetIcon("icon_level"), IconUtils.GetIcon("icon_currency_default"));
        Play("many", new CollectEffect(level, new(-300, -100), LevelBar.XP_DROP_LOCATION, 250, true, "XPSparcleEffect"));
        Play("few", new CollectEffect(coin, new(0, -100), BalanceWidget.DEFAULT_DROP_LOCATION, 3, true, "DroppedResourceEffect"));
        // An amount of 0 leaves nothing to fly, yet the callback still has to come.
        Play("none", new CollectEffect(coin, default, default, 0, true, "DroppedResourceEffect"));
        Play("hand", new AnimatedEffect(new(300, -200), "TutorialHandDragLeft"));
        Play("missing", new ParticleVisualEffect(default, default, "Nothing"));
        Play("stars", new ParticleVisualEffect(new Vector3(25, 0, 20), new Vector3(0, 2, 0), "3DFirework"));
        Play("dust", new EntityPlacementEffect(new Vector3(20, 0, 20), 4, "DustBurst"));
        Play("sprite", new MoveSpriteVisualEffect(coin, default, new(200, 200), EffectLayer.Ingame, "DroppedResourceEffect"));
        Play("cuttings", new HarvestVisualEffect(new Vector3(30, 0, 30), default, "HarvestEffect_grass", "shears", null, true));
        var gone = game.Host.World.Create("animal");
        Play("orphan", new ParticleVisualEffect(default, default, "CleanDust", gone));
        // The animal goes after its effect is published but before the game runs on, so the effect
        // has to end without it.
        gone.Destroy();
        game.Run(1.35);
        game.Picture("effects");
        // The order counts here: these three come first, in the order in which they were played.
        Assert.Equal(["none", "missing", "orphan"], over.Take(3));
        game.Until(() => over.Count == 10, "all are over");

        void Play(string name, IEffect effect)
        {
            // Hooked on before publishing, so that an effect which ends at once is noted too.
            effect.SetOnDoneCallback(() => over.Add(name));
            bus.Publish(new EffectMessage(this, effect));
        }
    }

    [Fact]
    public void It_is_announced_when_a_window_covers_the_park()
    {
        game.Start();
        var (bus, heard) = (game.Service<IMessageBus>(), new List<bool>());
        bus.Subscribe<ToggleEffectsMessage>(message => heard.Add(message.EnableEffects));
        game.Click("SettingsButton");
        game.Run(1);
        // Comparing the whole list also catches a message that is sent twice.
        Assert.Equal([false], heard);
        game.Player.Press(Key.Escape);
        game.Run(1);
        Assert.Equal([false, true], heard);
    }
}
