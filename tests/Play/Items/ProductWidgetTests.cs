using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Hud;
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
            for (; !flight.Destroyed; game.Run()) last = flight.Transform.LocalPosition;
            Assert.InRange(Vector3.Distance(last, new(400, y, 0)), 0, 80);
        }
    }

    [Fact]
    public void A_label_keeps_its_key_when_its_values_change()
    {
        game.Start();
        var label = MenuButtons.Instance!.Object.Create("Label").Add(new Text { Content = "tt_menu_level_title" });
        var localized = label.Object.Add<LocalizedLabel>();
        localized.UpdateParams("level", "3");
        localized.UpdateParams("level", "4");
        Assert.Equal("Level 4", label.Content);
    }
}
