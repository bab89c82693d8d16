/*
 * Turns JSON into a bonus object by handing the text under "type" to KnownClasses, limited to
 * kinds of VOEventXpBonus.
 */
using Halvorn.Fennic.App.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.Events.Experience;

/// <summary>Makes the bonus that "type" names.</summary>
public sealed class EventXpBonusConverter : JsonCreationConverter<IEventXpBonus>
{
    protected override IEventXpBonus? Create(Type objectType, JObject jObject) => KnownClasses<VOEventXpBonus>.Create($"{jObject["type"]}");
}
