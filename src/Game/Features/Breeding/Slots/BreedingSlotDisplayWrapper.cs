namespace Halvorn.Fennic.Features.Breeding.Slots;

/// <summary>What a tile of the nursery's window shows.</summary>
/// <param name="Slot">None for the one that tells of bonuses.</param>
/// <param name="GlowState">Its pair is shown below.</param>
public sealed record BreedingSlotDisplayWrapper(VOBreedingSlot? Slot, bool GlowState = false);
