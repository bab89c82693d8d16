using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.PiggyBank;

/// <summary>The player's piggy bank.</summary>
public sealed class VOPiggyBank
{
    /// <summary>Coins that it has collected.</summary>
    [JsonProperty("amount")]
    public int Amount { get; set; }

    /// <summary>The time 0 for a player who never had one.</summary>
    [JsonProperty("expire_time")]
    public EpochTime ExpireTime { get; set; } = new(0L);

    /// <summary>It is being paid, and doesn't run out meanwhile.</summary>
    [JsonProperty("on_hold")]
    public bool OnHold { get; set; }
}
