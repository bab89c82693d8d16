using Halvorn.Fennic.App.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.Generation;

/// <summary>Makes the range of rewards that "_id" names; none if this version doesn't know it.</summary>
public sealed class VOGeneratableActionConverter : JsonCreationConverter<VOGeneratableAction>
{
    protected override VOGeneratableAction? Create(Type objectType, JObject jObject) =>
        KnownClasses<VOGeneratableAction>.Create(jObject["_id"]?.ToString() ?? "");
}
