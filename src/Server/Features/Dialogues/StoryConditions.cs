namespace Halvorn.Fennic.Server.Features.Dialogues;

/// <summary>Counts for the conditions about dialogues and cutscenes, which are noted as they begin. Only the game sees them end.</summary>
internal sealed class StoryConditions : IFeature
{
    [Condition(AtMost = true)]
    public bool DialogueFinished(Player player, string dialogueId) => player.Read<StorySeen>().Dialogues.Contains(dialogueId);

    /// <summary>How often they were played is not kept, only whether.</summary>
    [Condition(AtMost = true)]
    public int? AnyDialogueFinished(Player player, IReadOnlyList<string>? dialogueIds) =>
        player.Read<StorySeen>().Dialogues.Overlaps(dialogueIds ?? []) ? null : 0;

    [Condition(AtMost = true)]
    public bool CutsceneFinished(Player player, string cutsceneId) => player.Read<StorySeen>().Cutscenes.Contains(cutsceneId);
}
