/*
 * Plays the effects and small widgets that show products, and checks what is left on the stage
 * when they end. The tests start a game, set something off through EffectsHelper, the message bus
 * or a component added by hand, and let game time pass with Run or Until. They then look up the
 * moving components in the world, so time has to pass between the trigger and the look. Pictures
 * are taken halfway, while there is still something in flight to see.
 */
using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Rendering.Particles;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Kit.Effects;
using Halvorn.Fennic.Ui.Kit.Texts;

namespace Halvorn.Tests.Play.Items;

/// <summary>Pictures of products, at rest and in flight, and the small helpers of their windows.</summary>
public sealed class ProductWidgetTests : PlayTest
{
    [Fact]
    public void A_product_flies_to_the_button_behind_which_it_is_kept()
    {
        game.Start();
        var menu = MenuButtons.Instance!;
        // Three bare elements 200 apart take the place of the real buttons, so the height at which
        // a flight ends tells which button was its goal.
        Element Goal(float y) => menu.Object.Create("Goal").Add(new Element { Free = true, Position = new(400, y), Size = new(10) });
        (menu.PartsButton, menu.BoosterButton, menu.WarehouseButton) = (Goal(-200), Goal(0), Goal(200));
        menu.ToggleButtons(true);
        game.Run(0.5);

        (ProductCategory, int)[] cases =
            [(ProductCategory.Convertible, -200), (ProductCategory.Hidden, 0), (ProductCategory.Construction, 200)];
        foreach (var (category, y) in cases)
        {
            var product = new VOProductTemplate { Skin = "gift", Categories = [category] };
            EffectsHelper.PlayDropProduct(game.Service<IMessageBus>(), product, playDrop: false);
            game.Run(0.1);
            var (flight, last) = (game.Host.World.Find<RandomMoveTo>()!, Vector3.Zero);
            // The position is read before a frame is run, so last holds the place one frame before
            // the flight was destroyed. That is short of the goal, hence the tolerance of 80; the
            // goals lie 200 apart, so it can't be mistaken for a neighbour.
            for (; !flight.Destroyed; game.Run()) last = flight.Transform.LocalPosition;
            Assert.InRange(Vector3.Distance(last, new(400, y, 0)), 0, 80);
        }
    }

    [Fact]
    public void A_product_whose_picture_is_still_to_be_taken_gets_it_in_flight()
    {
        game.Start();
        var product = game.Service<IProductManager>().GetTemplate("product_deco_tree_palm");
        EffectsHelper.PlayDropProduct(game.Service<IMessageBus>(), product, playDrop: true);
        game.Run();
        var flight = game.Host.World.Find<RandomMoveTo>()!;
        // Other threads make the models, in real time.
        game.Until(() => SpinWait.SpinUntil(() => Chores.AreDone, 10_000) && flight.Icon.Sprite is not null, "it has its picture");
        game.Run(0.3);
        game.Picture("product-flight");
    }

    [Fact]
    public void Effects_tell_of_their_end_and_leave_nothing_behind()
    {
        game.Start();
        var (bus, ended, stars) = (game.Service<IMessageBus>(), 0, new CompleteItemEffect(new(-200, 0)));
        stars.SetOnDoneCallback(() => ended++);
        bus.Publish(new EffectMessage(this, stars));
        EffectsHelper.PlayMove(bus, "icon_level", 3, default, new(200, 200), () => ended++);
        EffectsHelper.ShowTutorialDragHand(new(200, 0));
        game.Run(0.5);
        game.Picture("item-effects");
        Assert.Equal((0, 3, 2), (ended, Count<RandomMoveTo>(), Count<AnimationEffectAutoDestroy>()));
        game.Run(8);
        // The move sent three icons but reports its end once: one call from the stars and one from
        // the move make 2, not 4.
        Assert.Equal((2, 0, 0), (ended, Count<RandomMoveTo>(), Count<AnimationEffectAutoDestroy>()));

        int Count<T>() where T : Engine.Scene.Component => game.Host.World.FindAll<T>().Count();
    }

    [Fact]
    public void A_running_light_that_is_switched_on_late_visits_all_its_places_in_turn()
    {
        game.Start();
        var sign = game.Host.World.Create("Sign");
        var light = sign.Create("Light");
        // Switched off before the list is added, so that the list first wakes when the activator
        // on the parent turns the light on, after its places have been filled in. The look at 0.8
        // seconds comes before the delay of 1.
        light.ActiveSelf = false;
        var (leds, flare) = (light.Add<LEDList>(), light.Create("Flare").Add(new ParticleEmitter { AtOnce = false, Duration = 0.2f }));
        leds.ParticleSystems.Add(flare);
        foreach (var x in (int[])[1, 2, 3])
        {
            leds.Positions.Add(light.Create("Place"));
            leds.Positions[^1].Transform.LocalPosition = new(x, 0, 0);
        }
        sign.Add(new DelayedActivator { Target = light, ActivationDelay = 1 });
        game.Run(0.8);
        Assert.False(light.Active);

        var visited = new List<float>();
        flare.Ended += () => visited.Add(flare.Transform.LocalPosition.X);
        game.Until(() => visited.Count == 4, "it has gone round");
        // Neither the first place nor the direction is laid down. A round such as 2, 3, 1, 2
        // passes: sorted, the first three are 1, 2, 3, and the fourth repeats the first.
        Assert.Equal([1, 2, 3], visited.Take(3).Order());
        Assert.Equal(visited[0], visited[3]);
    }

    [Fact]
    public void A_label_keeps_its_key_when_its_values_change()
    {
        game.Start();
        var label = MenuButtons.Instance!.Object.Create("Label").Add(new Text { Content = "tt_menu_level_title" });
        var localized = label.Object.Add<LocalizedLabel>();
        localized.UpdateParams("level", "3");
        // The second update is the point of the test: a label that looked up its shown text
        // instead of tt_menu_level_title would no longer find the place for the value.
        localized.UpdateParams("level", "4");
        Assert.Equal("Level 4", label.Content);
    }
}
