using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Guidance.Dialogues.Providers;

/// <inheritdoc cref="IDialogue"/>
public sealed class VODialogue : IDialogue
{
    [JsonProperty("dialogue_id")]
    public MongoId DialogueId { get; set; } = new();

    [JsonProperty("read")]
    public bool Read { get; set; }
}
