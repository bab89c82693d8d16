/*
 * Ties the shared timer of an enclosure to food: the base class runs the timer, while this one
 * names the need, holds the pin back while the trough has experience to collect, and opens or
 * closes the feeding panel.
 */
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>Says when the animals of an enclosure are hungry.</summary>
public class EnclosureNeedFoodModule(
    IInputManager inputManager, IMessageBus messageBus, EnclosureDataProvider enclosure, EnclosureContainerModule container, PinModule pins)
    : EnclosureNeedModule(inputManager, messageBus, enclosure, container, pins)
{
    public override NeedType NeedType => NeedType.Food;

    /// <summary>
    /// Looked up on each access, so a trough placed or removed later counts at once; null if there
    /// is none.
    /// </summary>
    private FeedingTroughModule? Trough => Container.GetContainedModules<FeedingTroughModule>().FirstOrDefault();

    /// <summary>What lies at the trough is collected first.</summary>
    protected override bool CanShowPin() => Trough is not { Xp: > 0 };

    protected override void TogglePanel(bool visible) =>
        Bus.Publish(new ToggleFeedingUIMessage(this, visible, EnclosureDataProvider, isTrough: Trough is not null));
}
