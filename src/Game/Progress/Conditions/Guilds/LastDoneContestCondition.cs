namespace Halvorn.Fennic.Progress.Conditions.Guilds;

/// <summary>Tells the server for whom a task about contests is meant. In the game it is never fulfilled.</summary>
public class LastDoneContestCondition : VOCondition
{
    public int DaysBefore { get; set; }

    public override string GetTaskText() => "";

    protected override void Init() { }

    protected override long CalcProgress() => 0;
}
