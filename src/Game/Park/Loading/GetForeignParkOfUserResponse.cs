using Newtonsoft.Json;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>Somebody else's park.</summary>
public sealed class GetForeignParkOfUserResponse
{
    [JsonProperty("park")]
    public VOPark? Park { get; set; }
}
