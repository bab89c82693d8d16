using Halvorn.Fennic.App.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.Events.Breeding;

/// <summary>Makes the entry that "type" names, which is always the same.</summary>
public sealed class EventVariantChanceConverter : JsonCreationConverter<IAnimalVariantChanceEvent>
{
    protected override IAnimalVariantChanceEvent? Create(Type objectType, JObject jObject) =>
        $"{jObject["type"]}" == nameof(VOAnimalVariantChanceEvent) ? new VOAnimalVariantChanceEvent() : null;
}
