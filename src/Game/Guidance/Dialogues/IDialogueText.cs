namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>A line of a dialogue.</summary>
public interface IDialogueText
{
    /// <summary>The key of what is said.</summary>
    string text { get; set; }
}
