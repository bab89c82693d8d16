using Halvorn.Fennic.Park.Objects;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Upgrades;

/// <summary>Reads a bonus without a type as one that does nothing.</summary>
public sealed class UpgradeTypeConverter : NamedKindConverter<UpgradeType>
{
    public override UpgradeType? ReadJson(
        JsonReader reader, Type objectType, UpgradeType? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        reader.TokenType == JsonToken.Null
            ? UpgradeType.NONE : base.ReadJson(reader, objectType, existingValue, hasExistingValue, serializer);
}
