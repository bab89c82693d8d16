using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Features.Items;

/// <summary>A product that players can own.</summary>
public interface IProductTemplate : IExtensionDataProvider
{
    MongoId Id { get; }

    /// <summary>The name of its icon.</summary>
    string Skin { get; }

    /// <summary>Its name in the player's language.</summary>
    string Translation { get; }
}
