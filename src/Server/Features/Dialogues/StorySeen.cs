namespace Halvorn.Fennic.Server.Features.Dialogues;

/// <summary>What of the story a player has come to.</summary>
[Document("StorySeen")]
internal sealed class StorySeen
{
    /// <summary>By the ids that the game knows them by.</summary>
    public HashSet<string> Dialogues { get; set; } = [];

    public HashSet<string> Cutscenes { get; set; } = [];
    public bool TutorialFinished { get; set; }
    public DateTimeOffset LastLesson { get; set; }
}
