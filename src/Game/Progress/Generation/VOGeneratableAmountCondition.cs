namespace Halvorn.Fennic.Progress.Generation;

/// <summary>A generated condition whose target lies between two amounts.</summary>
public abstract class VOGeneratableAmountCondition : VOGeneratableCondition
{
    public int MinAmount { get; set; }

    public int MaxAmount { get; set; }
}
