using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Friends.Gifts;

/// <summary>Presents of which the player may choose one.</summary>
/// <param name="Id">The server's name for the choice.</param>
/// <param name="Level">The player's at the time.</param>
/// <param name="ProductIds">From left to right.</param>
public sealed record VOFriendGiftSelection(
    [property: JsonProperty("_id")] MongoId Id, int Level, IReadOnlyList<string> ProductIds)
{
    public bool Equals(VOFriendGiftSelection? other) =>
        other is not null && (Id, Level) == (other.Id, other.Level) && ProductIds.SequenceEqual(other.ProductIds);

    public override int GetHashCode() => Id.GetHashCode();
}
