namespace Halvorn.Fennic.Server.Features.Upgrades;

/// <summary>One stage of an upgrade, under way or done.</summary>
internal sealed record Upgrade
{
    public string UpgradeId { get; set; } = "";
    public DateTimeOffset? CompletionTime { get; set; }
    public bool Finished { get; set; }

    /// <summary>The same stages are done or begun, whenever that was.</summary>
    public static bool AreAlike(List<Upgrade> some, List<Upgrade> others) =>
        some.Select(stage => (stage.UpgradeId, stage.Finished)).SequenceEqual(others.Select(stage => (stage.UpgradeId, stage.Finished)));
}
