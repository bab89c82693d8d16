namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>A dialogue has ended in one way or another.</summary>
public delegate void DialogueStateChanged(IDialogueTemplate dialogue);
