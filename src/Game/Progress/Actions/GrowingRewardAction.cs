using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>A reward whose amount may grow with the player's level.</summary>
public abstract class GrowingRewardAction : RewardAction
{
    private int? granted;

    public int Amount { get; set; }

    /// <summary>So much more for each level.</summary>
    public int PerLevel { get; set; }

    /// <summary>What the player would get now.</summary>
    protected int Total => PerLevel == 0 ? Amount : At(PlayerLevel);

    /// <summary>What he has got last, although he may have reached a new level by it.</summary>
    protected int Granted => granted ?? Total;

    public sealed override void Execute(Dictionary<GlobalActionParam, object> globalActionParams)
    {
        granted = At(LevelOf(globalActionParams));
        Grant(granted.Value);
    }

    public override VOAction CopyAtLevel(int level)
    {
        var copy = (GrowingRewardAction)base.CopyAtLevel(level);
        (copy.Amount, copy.PerLevel, copy.granted) = (At(level), 0, null);
        return copy;
    }

    public override string GetAmountText() => Digits(Total);

    protected abstract void Grant(int amount);

    private int At(int level) => int.CreateSaturating(RewardAmounts.AtLevel(level, Amount, PerLevel));
}
