namespace Halvorn.Fennic.Server.Features.Upgrades;

/// <summary>One stage of an upgrade, under way or done.</summary>
internal sealed record Upgrade
{
    public string UpgradeId { get; set; } = "";
    public DateTimeOffset? CompletionTime { get; set; }
    public bool Finished { get; set; }
}
