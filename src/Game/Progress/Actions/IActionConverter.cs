using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Makes the action that "type" names.</summary>
public sealed class IActionConverter : JsonCreationConverter<IAction>
{
    private static readonly Dictionary<string, Type> Types = typeof(VOAction).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(VOAction)) && !type.IsAbstract)
        .ToDictionary(static type => type == typeof(NullAction) ? "none" : type.Name);

    protected override IAction Create(Type objectType, JObject jObject)
    {
        var name = (string?)jObject["type"] ?? "";
        // The server grants it all the same, so the player has it after the next login.
        if (Types.TryAdd(name, typeof(NullAction))) Log.Warning($"This version of the game doesn't know the action \"{name}\".");
        return (IAction)Activator.CreateInstance(Types[name])!;
    }
}
