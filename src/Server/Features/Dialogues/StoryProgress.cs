/*
 * Stores in StorySeen what the client reports, and gives it back in the user's records. Dialogues
 * are checked against the table, while cutscenes are only limited in length and number.
 */
namespace Halvorn.Fennic.Server.Features.Dialogues;

/// <summary>Remembers what a player has been told and shown.</summary>
internal sealed class StoryProgress(DialogueTemplates dialogues) : IFeature
{
    /// <summary>Only the game knows which cutscenes there are.</summary>
    private const int MostCutscenes = 100;

    [UserRecord]
    public IReadOnlySet<string> DialoguesFinished(Player player) => player.Get<StorySeen>().Dialogues;

    [UserRecord]
    public IReadOnlySet<string> CutscenesFinished(Player player) => player.Get<StorySeen>().Cutscenes;

    [UserRecord]
    public bool TutorialFinished(Player player) => player.Get<StorySeen>().TutorialFinished;

    [Command]
    public void DialogueFinished(Player player, string dialogueId) => player.Get<StorySeen>().Dialogues
        .Add(dialogues.Has(dialogueId) ? dialogueId : throw new Refusal($"There is no dialogue \"{dialogueId}\"."));

    [Command]
    public void CutsceneFinished(Player player, [MaxLength(64)] string cutsceneId)
    {
        var seen = player.Get<StorySeen>().Cutscenes;
        // Add is false for a cutscene that is already there, so seeing one again passes even when
        // the set is full. The 101st different one is refused.
        if (seen.Add(cutsceneId) && seen.Count > MostCutscenes) throw new Refusal("There are not that many cutscenes.");
    }

    [Action]
    public void SetTutorialFinished(Player player)
    {
        // LastLesson becomes the present time whenever the action runs, even if the tutorial was
        // finished before.
        var seen = player.Get<StorySeen>();
        (seen.TutorialFinished, seen.LastLesson) = (true, player.Now);
    }
}
