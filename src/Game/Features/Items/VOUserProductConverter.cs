/*
 * Goes through the tokens of a stack, remembers the last member name and hands each plain value to
 * Store under it. Nested objects aren't treated apart, except for "info", which the serializer
 * reads whole; so an id wrapped in an object arrives under "$oid".
 */
using System.Globalization;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Features.Items;

/// <summary>Reads a stack in one pass, without a tree in between: a warehouse may hold thousands.</summary>
public sealed class VOUserProductConverter : JsonCreationConverter<VOUserProduct>
{
    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null) return null;
        var (stack, depth, member) = (new VOUserProduct(), reader.Depth, "");
        // An object's two braces have the same depth. If the stack opens at 2, a nested object
        // closes at 3 and the loop goes on until the brace at 2. A null has no value and leaves
        // the default.
        while (reader.Read() && (reader.TokenType != JsonToken.EndObject || reader.Depth > depth))
            if (reader.TokenType == JsonToken.PropertyName) member = (string)reader.Value!;
            else if (reader.TokenType == JsonToken.StartObject && member == "info")
                stack.Info = serializer.Deserialize<IUserProductInfo>(reader);
            else if (reader.Value is { } value) Store(stack, member, value);
        return stack;
    }

    protected override VOUserProduct Create(Type objectType, JObject jObject) => new();

    private static void Store(VOUserProduct stack, string member, object value)
    {
        // Going through text lets a count be written as 5 or "5".
        var text = Convert.ToString(value, CultureInfo.InvariantCulture)!;
        switch (member)
        {
            case "$oid" or "$id": stack.Id = text; break;
            case "product_id": stack.ProductId = text; break;
            case "count": stack.Count = Whole(); break;
            case "xp_count": stack.XpCount = Whole(); break;
            case "buy_count": stack.BuyCount = Whole(); break;
            case "extended_buy_count": stack.ExtendedBuyCount = Whole(); break;
            case "buy_limit_action_increase": stack.BuyLimitActionIncrease = Whole(); break;
            case "last_updated": stack.LastUpdated = new EpochTime(long.Parse(text, CultureInfo.InvariantCulture)); break;
            // This one is cast, so it has to be a JSON true or false.
            case "manually_unlocked": stack.ManuallyUnlocked = (bool)value; break;
        }

        int Whole() => int.Parse(text, CultureInfo.InvariantCulture);
    }
}
