/*
 * Ties the shared timer of an enclosure to play: the base class runs the timer, and this one names
 * the need and the panel that meets it.
 */
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>Says when the animals of an enclosure are bored.</summary>
public class EnclosureNeedPlayModule(
    IInputManager inputManager, IMessageBus messageBus, EnclosureDataProvider enclosure, EnclosureContainerModule container, PinModule pins)
    : EnclosureNeedModule(inputManager, messageBus, enclosure, container, pins)
{
    public override NeedType NeedType => NeedType.Play;

    /// <summary>
    /// No animal is named, because the need belongs to all in the enclosure together.
    /// </summary>
    protected override void TogglePanel(bool visible) =>
        Bus.Publish(new ToggleAnimalNeedUIMessage(this, visible, NeedType, animal: null, EnclosureDataProvider));
}
