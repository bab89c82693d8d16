using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>A sort of debris.</summary>
public sealed class VODebrisTemplate : VOParkObjectTemplate
{
    /// <summary>Minutes that one layer takes.</summary>
    public int Time { get; set; }

    /// <summary>For the last layer.</summary>
    public int Xp { get; set; }
}
