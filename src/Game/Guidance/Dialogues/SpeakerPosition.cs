namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>On which side of the screen somebody speaks.</summary>
public enum SpeakerPosition { left, right }
