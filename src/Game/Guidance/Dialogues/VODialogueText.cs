/*
 * Holds one line, with speaker and side passing through HVStringEnumConverter. The text key is
 * kept out of JSON because IDialogueTemplateConverter makes it from the dialogue's id.
 */
using Halvorn.Fennic.App.Json;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <inheritdoc cref="IDialogueText"/>
public sealed class VODialogueText : IDialogueText
{
    [JsonConverter(typeof(HVStringEnumConverter))]
    public SpeakerName speaker { get; set; }

    [JsonConverter(typeof(HVStringEnumConverter))]
    public SpeakerPosition position { get; set; }

    public bool hide_speaker_when_finished { get; set; }

    [JsonIgnore]
    public string text { get; set; } = "";

    public string text_new { get; set; } = "";
}
