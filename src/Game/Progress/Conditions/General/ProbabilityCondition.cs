namespace Halvorn.Fennic.Progress.Conditions.General;

/// <summary>Carries a chance that only the server may draw. In the game it is never fulfilled.</summary>
public class ProbabilityCondition : VOCondition
{
    public int probability { get; set; }

    public override string GetTaskText() => "";

    public override string GetProgressText() => "Dont use in frontend";

    protected override void Init() { }

    protected override long CalcProgress() => 0;
}
