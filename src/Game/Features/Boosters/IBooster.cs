using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Features.Boosters;

/// <summary>A card pack that the player owns.</summary>
public interface IBooster
{
    MongoId Id { get; }
}
