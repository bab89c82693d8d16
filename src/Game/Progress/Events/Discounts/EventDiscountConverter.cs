/*
 * Turns the JSON text under "type" into a discount object by looking it up among the known
 * VOEventDiscount classes.
 */
using Halvorn.Fennic.App.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.Events.Discounts;

/// <summary>Makes the discount that "type" names.</summary>
public sealed class EventDiscountConverter : JsonCreationConverter<IEventDiscount>
{
    protected override IEventDiscount? Create(Type objectType, JObject jObject) => KnownClasses<VOEventDiscount>.Create($"{jObject["type"]}");
}
