/*
 * Loads a product as a tree and goes through its members once: known names set a property of the
 * template, all others are kept for the features. ReadJson calls Create directly, so nothing else
 * fills the template afterwards.
 */
using System.Globalization;
using Halvorn.Core.Util;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Rules.Parks;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Features.Items;

/// <summary>Reads what every product has, and keeps the rest as it is for the features that understand it.</summary>
public sealed class VOProductTemplateConverter : JsonCreationConverter<VOProductTemplate>
{
    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        reader.TokenType == JsonToken.Null ? null : Create(objectType, JObject.Load(reader));

    protected override VOProductTemplate Create(Type objectType, JObject jObject)
    {
        var template = new VOProductTemplate();
        foreach (var member in jObject.Properties())
        {
            var value = member.Value;
            switch (member.Name)
            {
                case "_id": template.Id = value.ToString(); break;
                case "categories": template.Categories = Names<ProductCategory>(value); break;
                case "skin": template.Skin = value.ToString(); break;
                // Parsing the text accepts both a JSON true, which turns into "True", and the
                // string "true".
                case "in_friend_gift": template.InFriendGift = bool.Parse(value.ToString()); break;
                case "min_level": template.MinLevel = int.Parse(value.ToString(), CultureInfo.InvariantCulture); break;
                case "rarity": template.Rarity = Name<ProductRarity>(value); break;
                case "park_types": template.ParkTypes = Names<ParkType>(value); break;
                // Null or an empty list gives null here, whereas an empty "park_types" gives an
                // empty list.
                case "filter_categories": template.FilterCategories = value.HasValues ? Names<ShopCategory>(value) : null; break;
                // Json.NET copies a token that already has a parent, so the tree being walked
                // stays whole.
                default: template.ExtensionInfoToken.Add(member.Name, value); break;
            }
        }
        return template;
    }

    /// <summary>
    /// A value without children, such as null, gives an empty array.
    /// </summary>
    private static T[] Names<T>(JToken list) where T : struct, Enum => [.. list.Children().Select(Name<T>)];

    private static T Name<T>(JToken name) where T : struct, Enum => EnumConverter<T>.Convert(name.ToString(), ignoreCase: true);
}
