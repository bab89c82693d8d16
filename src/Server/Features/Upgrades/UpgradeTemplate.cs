using Halvorn.Fennic.Rules.Upgrades;

namespace Halvorn.Fennic.Server.Features.Upgrades;

/// <summary>A row of the tables as the stage of one kind of thing.</summary>
internal sealed record UpgradeTemplate(string Id, int Stage, UpgradeRow Row) : IUpgradeStage
{
    public int MinLevel => Row.Level;
    public TimeSpan Duration => TimeSpan.FromMinutes(Row.Minutes);

    public static List<UpgradeTemplate> AllOf(string template, IEnumerable<UpgradeRow> rows) =>
        [.. rows.Select((row, index) => new UpgradeTemplate($"{template}_upgrade_{index + 1}", index + 1, row))];

    /// <summary>The upgrade that is under way. One whose stage has left the tables doesn't count.</summary>
    public static (Upgrade Upgrade, UpgradeTemplate Stage)? Running(IUpgraded thing, List<UpgradeTemplate> stages)
    {
        foreach (var upgrade in thing.Upgrades)
            if (!upgrade.Finished && stages.Find(stage => stage.Id == upgrade.UpgradeId) is { } stage) return (upgrade, stage);
        return null;
    }
}
