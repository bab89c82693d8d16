using System.Collections;
using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>Lets things fly over the interface. Places count from the middle of the canvas.</summary>
public static class EffectsHelper
{
    private const string Flight = "DroppedResourceEffect";

    /// <summary>A product flies from the middle of the screen to the button behind which it is kept.</summary>
    public static void PlayDropProduct(IMessageBus bus, IProductTemplate product, bool playDrop) =>
        PlayDropProduct(bus, product, default, playDrop);

    /// <summary>A product flies to the button behind which it is kept.</summary>
    public static void PlayDropProduct(IMessageBus bus, IProductTemplate product, Vector2 from, bool playDrop)
    {
        var to = product.Categories.Contains(ProductCategory.Convertible) ? MenuButtons.PARTS_DROP_LOCATION
            : product.Categories.Contains(ProductCategory.Hidden) ? MenuButtons.BOOSTER_DROP_LOCATION
            : MenuButtons.WAREHOUSE_DROP_LOCATION;
        var picture = ProductUtils.GetProductImageName(product);
        var flight = new CollectEffect(IconUtils.GetIcon(picture), from, to, 1, playDrop, Flight) { IconName = picture };
        bus.Publish(new EffectMessage(bus, flight));
    }

    public static void PlayMove(IMessageBus bus, string iconName, int amount, Vector2 from, Vector2 to, Action? onComplete = null)
    {
        var flight = new CollectEffect(IconUtils.GetIcon(iconName), from, to, amount, playDrop: false, Flight) { IconName = iconName };
        if (onComplete is not null) flight.SetOnDoneCallback(onComplete);
        bus.Publish(new EffectMessage(bus, flight));
    }

    /// <summary>A hand shows that something there is to be dragged to the left.</summary>
    public static void ShowTutorialDragHand(Vector2 position)
    {
        var bus = ServiceLocator.GetService<IMessageBus>();
        bus.Publish(new EffectMessage(bus, new AnimatedEffect(position, "TutorialHandDragLeft")));
    }

    /// <summary>Shows that hand at an element now and then, for as long as the routine runs.</summary>
    public static IEnumerator RepeatTutorialDragHand(Element at)
    {
        const float Interval = 5;
        while (true)
        {
            yield return Wait.Seconds(Interval);
            if (at.InReach) ShowTutorialDragHand(WorldGUIUtils.Element2UIPosition(at));
        }
    }
}
