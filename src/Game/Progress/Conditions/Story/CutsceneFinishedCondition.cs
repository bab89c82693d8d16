using Halvorn.Fennic.Guidance.Cutscenes;

namespace Halvorn.Fennic.Progress.Conditions.Story;

/// <summary>A cutscene has been played to its end, now or earlier.</summary>
public class CutsceneFinishedCondition : StateCondition<CutsceneFinishedMessage>
{
    public string CutsceneId { get; set; } = "";

    protected override bool IsSo => FindService<ICutsceneManager>()?.IsCutsceneFinished(CutsceneId) == true;
}
