using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>A sort of debris.</summary>
public class VODebrisTemplate : VOParkObjectTemplate
{
    public int Width { get; set; }
    public int Height { get; set; }

    /// <summary>How many it has at first.</summary>
    public int Layers { get; set; }

    /// <summary>Minutes that one layer takes.</summary>
    public int Time { get; set; }

    /// <summary>Of beginning with one layer; none if that is free.</summary>
    public VOPrice? Price { get; set; }

    /// <summary>Of having one layer gone at once.</summary>
    public VOPrice PriceInstant { get; set; } = new();

    /// <summary>For the last layer.</summary>
    public int Xp { get; set; }

    /// <summary>What may lie beneath it. The server draws.</summary>
    public List<VODebrisReward> Rewards { get; set; } = [];
}
