using Newtonsoft.Json;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>The player has gone to another of his parks.</summary>
public class GetCompleteParkOfUserResponse
{
    /// <summary>The one that he has left, as it is now.</summary>
    [JsonProperty("park")]
    public VOPark? fromPark { get; set; }

    [JsonProperty("new_park")]
    public VOPark? toPark { get; set; }

    /// <summary>Counters that have changed on the way.</summary>
    public Dictionary<string, float>? statistics { get; set; }
}
