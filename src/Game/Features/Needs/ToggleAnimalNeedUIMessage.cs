using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>The panel of a need is to be shown or hidden: for a patient, for an enclosure or for a trough in it.</summary>
public sealed class ToggleAnimalNeedUIMessage(
    object sender, bool visible, NeedType needType, AnimalDataProvider? animal, EnclosureDataProvider? enclosure = null,
    FeedingTroughModule? troughModule = null) : MessageBase(sender)
{
    public bool Visible => visible;
    public NeedType NeedType => needType;
    public AnimalDataProvider? Animal => animal;
    public EnclosureDataProvider? Enclosure => enclosure;
    public FeedingTroughModule? TroughModule => troughModule;
}
