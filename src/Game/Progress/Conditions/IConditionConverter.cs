/*
 * Turns the type in the JSON into a condition object; a missing type is looked up as an empty
 * name, and a lookup that gives null ends in an UnknownCondition.
 */
using Halvorn.Fennic.App.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>Makes the condition that "type" names.</summary>
public sealed class IConditionConverter : JsonCreationConverter<ICondition>
{
    protected override ICondition Create(Type objectType, JObject jObject) =>
        KnownClasses<VOCondition>.Create(jObject["type"]?.ToString() ?? "") ?? new UnknownCondition();
}
