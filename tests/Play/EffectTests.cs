using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Icons;

namespace Halvorn.Tests.Play;

public sealed class EffectTests : PlayTest
{
    [Fact]
    public void What_is_collected_flies_to_where_it_is_counted()
    {
        game.Start();
        var bus = game.Service<IMessageBus>();
        var over = new List<string>();
        Play("many", new CollectEffect(IconUtils.GetIcon("icon_level"), new(-300, -100), new(500, 300), 250, true, "XPSparcleEffect"));
        Play("few", new CollectEffect(IconUtils.GetIcon("icon_currency_default"), new(0, -100), new(500, 300), 3, true, "DroppedResourceEffect"));
        Play("none", new CollectEffect(null, default, default, 0, true, "DroppedResourceEffect"));
        Play("hand", new AnimatedEffect(new(300, -200), "TutorialHandDragLeft"));
        Play("missing", new ParticleVisualEffect(default, default, "Nothing"));
        Play("stars", new ParticleVisualEffect(new Vector3(25, 0, 20), new Vector3(0, 2, 0), "3DFirework"));
        Play("dust", new EntityPlacementEffect(new Vector3(20, 0, 20), 4, "DustBurst"));
        game.Run(0.7);
        game.Picture("effects");
        Assert.Equal(["none", "missing"], over.Take(2));
        game.Until(() => over.Count == 7, "all are over");

        void Play(string name, AbstractVisualEffect effect)
        {
            effect.SetOnDoneCallback(() => over.Add(name));
            bus.Publish(new EffectMessage(this, effect));
        }
    }
}
