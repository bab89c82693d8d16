namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>A line has begun.</summary>
public delegate void DialogueTextStateChanged(IDialogueText dialogueText);
