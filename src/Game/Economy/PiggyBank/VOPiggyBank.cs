using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Economy.PiggyBank;

/// <summary>The player's piggy bank.</summary>
public sealed class VOPiggyBank
{
    /// <summary>Coins that it has collected.</summary>
    public int Amount { get; set; }

    /// <summary>The time 0 for a player who never had one.</summary>
    public EpochTime ExpireTime { get; set; } = new(0L);

    /// <summary>It is being paid, and doesn't run out meanwhile.</summary>
    public bool OnHold { get; set; }
}
