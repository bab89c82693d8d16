namespace Halvorn.Fennic.Park.Definitions;

/// <summary>Where somebody stands who uses a thing, and what he does there.</summary>
public sealed record SpotDefinition(SpotPlace Place)
{
    /// <summary>Who it is for, where a thing serves several: "animal" or "employee" in an enclosure.</summary>
    public string User { get; init; } = "";

    /// <summary>The visual state that he takes.</summary>
    public string State { get; init; } = "";

    /// <summary>What he plays then.</summary>
    public string Animation { get; init; } = "";

    public string BabyAnimation { get; init; } = "";

    /// <summary>That a passer-by stops for it.</summary>
    public float Chance { get; init; } = 1;

    public QueueShape Queue { get; init; }

    /// <summary>Of two lines: the last place of the first.</summary>
    public int Limit { get; init; }

    /// <summary>Of two lines: where the places of the second count from.</summary>
    public SpotPlace? Fallback { get; init; }

    /// <summary>Of a crowd.</summary>
    public int MaxVisitors { get; init; } = 30;

    /// <summary>Of a crowd, in degrees.</summary>
    public float MaxSpreadAngle { get; init; } = 160;
}
