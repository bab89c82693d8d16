namespace Halvorn.Fennic.Rules.Needs;

/// <summary>Something in an enclosure that animals use up.</summary>
public interface ICharged
{
    int Charges { get; set; }

    /// <summary>Experience that lies there for the player.</summary>
    int Xp { get; set; }

    /// <summary>What it makes of the experience for a need. It also tells which food is in a trough.</summary>
    int XpFactor { get; set; }

    /// <summary>The species for which a trough was last filled.</summary>
    string? FilledFor { get; set; }
}
