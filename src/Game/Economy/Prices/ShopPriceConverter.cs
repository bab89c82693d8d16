/*
 * Turns JSON into price objects: an array becomes a composite whose entries the same serializer
 * reads as prices, and an object gets an empty instance chosen by its "type", in upper or lower
 * case.
 */
using Halvorn.Fennic.App.Json;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Economy.Prices;

/// <summary>Reads prices of each kind. A list of prices is one that consists of them.</summary>
public sealed class ShopPriceConverter : JsonCreationConverter<IBasePrice>
{
    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        reader.TokenType == JsonToken.StartArray
            ? new VOCompositePrice(serializer.Deserialize<List<IBasePrice>>(reader)!)
            : base.ReadJson(reader, objectType, existingValue, serializer);

    /// <summary>
    /// A missing type is accepted only if the target is declared as VOPrice; for IBasePrice it
    /// throws, as an unknown type does.
    /// </summary>
    protected override IBasePrice Create(Type objectType, JObject jObject) => ((string?)jObject["type"])?.ToLowerInvariant() switch
    {
        "balance" => new VOPrice(),
        "product" => new VOProductPrice(),
        "composite" => new VOCompositePrice(),
        null when objectType == typeof(VOPrice) => new VOPrice(),
        _ => throw new JsonSerializationException($"could not create Price for price_type: {jObject["type"]}"),
    };
}
