namespace Halvorn.Fennic.Rules.Upgrades;

/// <summary>A stage to which something can be upgraded.</summary>
public interface IUpgradeStage
{
    /// <summary>The first one is 1.</summary>
    int Stage { get; }

    /// <summary>The player's level from which it can be begun.</summary>
    int MinLevel { get; }
}
