namespace Halvorn.Fennic.Rules.Upgrades;

/// <summary>In which order things are upgraded, and from when.</summary>
public static class Stages
{
    /// <summary>What commands call the two kinds of things that have stages.</summary>
    public const string OfBuilding = "building", OfLair = "enclosureObject";

    /// <summary>The name of the price of one hour that the player doesn't want to wait.</summary>
    public const string BuyOption = "finish_upgrade_base";

    /// <summary>None after the last one, and while one is under way.</summary>
    public static T? Next<T>(IReadOnlyList<T> stages, int reached, bool underWay) where T : class, IUpgradeStage
    {
        if (underWay) return null;
        // All buildings ask in each tick, and going through a list that anybody may have made is garbage.
        for (var i = 0; i < stages.Count; i++)
            if (stages[i].Stage == reached + 1) return stages[i];
        return null;
    }

    public static bool IsOpen(IUpgradeStage? stage, int level) => stage is not null && stage.MinLevel <= level;
}
