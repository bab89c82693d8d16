using Newtonsoft.Json;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>The player has gone to a park of his for the first time.</summary>
public sealed class GetUnlockedParkOfUserResponse
{
    /// <summary>The one that he has left, as it is now.</summary>
    [JsonProperty("park_current")]
    public VOPark? currentPark { get; set; }

    [JsonProperty("park_unlocked")]
    public VOPark? unlockedPark { get; set; }
}
