/*
 * Chooses the class of an action from its JSON. A missing or unknown type becomes an
 * UnknownAction, so that Create never returns null.
 */
using Halvorn.Fennic.App.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Makes the action that "type" names.</summary>
public sealed class IActionConverter : JsonCreationConverter<IAction>
{
    protected override IAction Create(Type objectType, JObject jObject) => jObject["type"]?.ToString() switch
    {
        "none" => new NullAction(),
        var name => KnownClasses<VOAction>.Create(name ?? "") ?? new UnknownAction(name ?? ""),
    };
}
