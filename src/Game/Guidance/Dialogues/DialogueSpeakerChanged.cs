namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>Somebody else has the word; none if he has no portrait.</summary>
public delegate void DialogueSpeakerChanged(IDialogueSpeaker? dialogueSpeaker, SpeakerPosition position);
