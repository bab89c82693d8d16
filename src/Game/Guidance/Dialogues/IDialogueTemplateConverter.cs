/*
 * Lets the base converter fill a VODialogueTemplate, then makes each line's text key from the
 * dialogue's id and the line's place.
 */
using Halvorn.Fennic.App.Json;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>Reads a dialogue, and gives its lines the keys of their texts.</summary>
public sealed class IDialogueTemplateConverter : JsonCreationConverter<IDialogueTemplate>
{
    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        var dialogue = (IDialogueTemplate?)base.ReadJson(reader, objectType, existingValue, serializer);
        // Places count from 1, so the second line of dialogue "abc" gets "abc_2_text" under both
        // keys.
        foreach (var (index, line) in (dialogue?.texts ?? []).Index()) line.text = line.text_new = $"{dialogue!.Id}_{index + 1}_text";
        return dialogue;
    }

    protected override IDialogueTemplate Create(Type objectType, JObject jObject) => new VODialogueTemplate();
}
