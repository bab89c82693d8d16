using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Features.Boosters;

/// <summary>A card pack that the player owns.</summary>
public interface IBooster
{
    MongoId Id { get; }

    /// <summary>The server has said what lies in it.</summary>
    bool Opened { get; }

    MongoId TemplateId { get; }

    /// <summary>The player's level when he got it.</summary>
    int UserLevel { get; }

    IReadOnlyList<IBoosterItem> Items { get; }

    /// <summary>The answer to its opening has arrived.</summary>
    bool ServerResponded { get; }
}
