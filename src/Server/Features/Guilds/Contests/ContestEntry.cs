using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Features.Guilds.Contests;

/// <summary>A guild's part in a contest, stored under the ids of both.</summary>
[Document("ContestEntry")]
internal sealed class ContestEntry : IListed
{
    /// <summary>What each member has given, by his player.</summary>
    public Dictionary<string, int> Score { get; set; } = [];

    /// <summary>How much of the strongest guild's cards its people bring whom nobody plays, if they have the whole time.</summary>
    public double Strength { get; set; }

    /// <summary>The part of a card that they have together so far.</summary>
    public double Begun { get; set; }

    /// <summary>Its final place, once its members have got their prizes. 0 for none: it has given nothing.</summary>
    public int? Rank { get; set; }

    [JsonIgnore] public int Total => Score.Values.Sum();

    Listing IListed.Listing => new(Total);
}
