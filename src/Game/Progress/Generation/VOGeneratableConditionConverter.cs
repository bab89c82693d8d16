using Halvorn.Fennic.App.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.Generation;

/// <summary>Makes the range of conditions that "_id" names; none if this version doesn't know it.</summary>
public sealed class VOGeneratableConditionConverter : JsonCreationConverter<VOGeneratableCondition>
{
    protected override VOGeneratableCondition? Create(Type objectType, JObject jObject) =>
        KnownClasses<VOGeneratableCondition>.Create(jObject["_id"]?.ToString() ?? "");
}
