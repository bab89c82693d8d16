namespace Halvorn.Fennic.Guidance.Dialogues.Providers;

/// <summary>The kinds of people whom the player can talk to.</summary>
public enum DialogueProviderType { Villager }
