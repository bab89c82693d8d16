using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Breeding;

/// <summary>Lets a colour turn up more often during an event. Its chances count tenths of a percent.</summary>
[JsonConverter(typeof(EventVariantChanceConverter))]
public interface IAnimalVariantChanceEvent
{
    string AnimalVariantId { get; }

    /// <summary>That a young one has it although its parents haven't.</summary>
    uint RandomChance { get; }

    /// <summary>That parents pass it on.</summary>
    uint BreedingChance { get; }
}
