namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Keeps the place of an action that this version doesn't know, so that the reports of the others stay at theirs.</summary>
public sealed class UnknownAction(string name) : VOAction
{
    public override bool IsSupported => false;

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) { }

    public override string GetDebugString() => name;
}
