using Halvorn.Fennic.Features.Animals;

namespace Halvorn.Fennic.Progress.Events.Discounts;

/// <summary>What a row is about: a discount, or a colour of a species that an event lets turn up.</summary>
public sealed record EventDiscountData(
    IEventDiscount? EventDiscount, VOAnimalTemplate? Animal = null, VOAnimalVariant? Variant = null);
