using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>Tells of the breeding that runs in a slot.</summary>
public class BreedingInfo : ViewModelBehavior
{
    /// <summary>None hides it.</summary>
    public VOBreedingSlot? Slot { get; set => Object.ActiveSelf = (field = value) is not null; }
}
