namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>Keeps the place of a condition that this version doesn't know. Neither it nor its opposite is ever fulfilled.</summary>
public sealed class UnknownCondition : VOCondition
{
    internal UnknownCondition() { }

    public override void Register() { }

    public override string GetTaskText() => "";

    protected override void Init() { }

    protected override long CalcProgress() => 0;
}
