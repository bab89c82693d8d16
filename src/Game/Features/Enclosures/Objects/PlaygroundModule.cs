/*
 * Supplies what is particular to a toy, while the inherited click handling in RechargeableModule
 * asks the player, takes the payment and then uses the sound and particles given here.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>A toy, which keeps the animals busy if it is the one that any of them likes.</summary>
public class PlaygroundModule(EnclosureObjectDataProvider dataProvider, IMessageBus bus, PinModule pins)
    : RechargeableModule(dataProvider, bus, NeedType.Play, NeedType.Play_Rehab, pins)
{
    protected override (string Title, string Text) Question => ("refill_playground_title", "refill_playground_content");
    protected override (string Sound, string Particles) Effect => ("repair_toy", "RepairSmoke");

    /// <summary>
    /// One animal that plays with this template is enough. In an enclosure without animals Any
    /// yields false, so the toy then supports no need.
    /// </summary>
    public override bool SupportsNeed(NeedType need) =>
        base.SupportsNeed(need) && Animals.Any(animal => new Resident(animal).PlaysWith(DataProvider.TemplateName));

    protected override PinConfig CreateNeedPinConfig() => CreateRechargePin("animal_playing", "icon_wrench");
}
