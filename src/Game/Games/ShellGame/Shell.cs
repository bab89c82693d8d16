using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Games.ShellGame;

/// <summary>What lies under a cup: a reward, and something that can be bought for diamonds.</summary>
public sealed class Shell
{
    public int ShellId { get; set; }

    /// <summary>Given when the shell is opened for the first time in its game.</summary>
    public IAction Reward { get; set; } = new NullAction();

    [JsonProperty("offer")]
    public IAction OfferedAction { get; set; } = new NullAction();

    [JsonIgnore]
    public AddProductAction Offer => (AddProductAction)OfferedAction;

    public uint Price { get; set; }

    /// <summary>What the offer costs for who has just opened the shell.</summary>
    [JsonProperty("price_discount")]
    public uint DiscountedPrice { get; set; }

    /// <summary>0 if it costs nothing anyway.</summary>
    [JsonIgnore]
    public int DiscountPercent => Price == 0 ? 0 : (int)(100 - (float)DiscountedPrice / Price * 100);
}
