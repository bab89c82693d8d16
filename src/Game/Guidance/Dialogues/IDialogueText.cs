namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>A line of a dialogue.</summary>
public interface IDialogueText
{
    SpeakerName speaker { get; set; }
    SpeakerPosition position { get; }

    /// <summary>The portrait goes when the player has read the line.</summary>
    bool hide_speaker_when_finished { get; }

    /// <summary>The key of what is said.</summary>
    string text { get; set; }

    /// <summary>A key that comes first, if there is such a text.</summary>
    string text_new { get; set; }
}
