using Newtonsoft.Json;

namespace Halvorn.Fennic.Games.ShellGame;

/// <summary>What the player has opened and bought in shell games.</summary>
public sealed class ShellgameUserData
{
    public List<OpenedShell> OpenedShells { get; set; } = [];

    [JsonProperty("offers_bought")]
    public List<BoughtOffer> BoughtOffers { get; set; } = [];

    public bool SeenTip { get; set; }

    /// <summary>Of those opened at the same time, the one that came last.</summary>
    [JsonIgnore]
    public OpenedShell? LastOpenedShell => OpenedShells.OrderBy(static shell => shell.OpenedTime.ToLong()).LastOrDefault();
}
