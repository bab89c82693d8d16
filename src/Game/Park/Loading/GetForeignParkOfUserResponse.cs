using Halvorn.Fennic.Features.Npcs;
using Halvorn.Fennic.Social.Guilds.Emblems;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>Somebody else's park, which stands where the park that was left would.</summary>
public sealed class GetForeignParkOfUserResponse : GetCompleteParkOfUserResponse
{
    /// <summary>All guests of that player.</summary>
    [JsonProperty("foreign_npcs")]
    public List<NPCData> ForeignNPCs { get; set; } = [];

    /// <summary>Of the guild that he is in.</summary>
    public VOEmblemInfo? Emblem { get; set; }
}
