/*
 * Holds one dialogue as JSON gives it, with the id under "_id"; the converter on the class then
 * fills in the lines' keys.
 */
using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <inheritdoc cref="IDialogueTemplate"/>
[JsonConverter(typeof(IDialogueTemplateConverter))]
public sealed class VODialogueTemplate : IDialogueTemplate
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public string? Name { get; set; }
    public List<VODialogueText> texts { get; set; } = [];
}
