/*
 * Turns the JSON of an animal into a VOAnimal while walking its tokens. ReadJson remembers the
 * last property name and hands each scalar that follows to Assign, which picks the property by
 * that name alone. So {"_id":{"$oid":"a"}} gives the same Id as {"$id":"a"}, and of two equal keys
 * the later one counts.
 */
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Rules.Animals;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>Reads an animal in one pass, for a park may have hundreds. A key counts however deep it stands.</summary>
public sealed class VOAnimalConverter : JsonConverter<VOAnimal>
{
    /// <summary>
    /// False makes the serializer write animals in its usual way, without coming to WriteJson.
    /// </summary>
    public override bool CanWrite => false;

    public static VOAnimal Create() => new();

    public override VOAnimal? ReadJson(
        JsonReader reader, Type objectType, VOAnimal? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        // Anything but an object, JSON null included, yields no animal. Skip passes over the
        // children of an array, so that the reader stands at its end.
        if (reader.TokenType != JsonToken.StartObject)
        {
            reader.Skip();
            return null;
        }
        var (animal, key, depth) = (Create(), "", reader.Depth);
        // An object's end has the depth of its start, so the end of a nested one doesn't stop the
        // loop. Null and brackets carry no Value and change nothing.
        while (reader.Read() && (reader.TokenType != JsonToken.EndObject || reader.Depth != depth))
            if (reader.TokenType == JsonToken.PropertyName) key = (string)reader.Value!;
            else if (reader.Value is { } value) Assign(animal, key, value);
        return animal;
    }

    public override void WriteJson(JsonWriter writer, VOAnimal? value, JsonSerializer serializer) => throw new NotSupportedException();

    private static void Assign(VOAnimal animal, string key, object value)
    {
        switch (key)
        {
            case "$oid" or "$id": animal.Id = (string)value; break;
            case "animal_id": animal.animal_id = (string)value; break;
            case "variant_id": animal.VariantId = (string)value; break;
            case "enclosure_instance_id": animal.EnclosureInstanceId = (string)value; break;
            case "gender": animal.Gender = Enum.Parse<Gender>((string)value, ignoreCase: true); break;
            case "level": animal.Level = Number(value); break;
            case "health": animal.Health = Number(value); break;
            case "cell_x": animal.cell_x = Number(value); break;
            case "cell_y": animal.cell_y = Number(value); break;
            case "adult_time_extended": animal.AdultTimeExtended = Number(value); break;
            case "is_healed": animal.IsHealed = (bool)value; break;
            case "is_shiny": animal.IsShiny = (bool)value; break;
            case "is_rehab": animal.IsRehab = (bool)value; break;
            case "is_position_invalid": animal.IsCurrentPositionInvalid = (bool)value; break;
            case "adult_reward_granted": animal.AdultRewardGranted = (bool)value; break;
            case "adult_time": animal.AdultTime = new((long)value); break;
            case "breeding_cooldown": animal.BreedingCooldown = new((long)value); break;
            // The key itself is parsed, so NeedType must have members of these names, underscore
            // included.
            case "care_rehab" or "play_rehab" or "food_rehab" or "pet_rehab" or "heal_rehab" or "drug_rehab":
                animal.Needs.SetTime(Enum.Parse<NeedType>(key, ignoreCase: true), new((long)value));
                break;
        }
    }

    /// <summary>
    /// Json.NET hands integers over as long. Only the low 32 bits are kept: 4294967295 becomes -1
    /// and doesn't throw.
    /// </summary>
    private static int Number(object value) => unchecked((int)(long)value);
}
