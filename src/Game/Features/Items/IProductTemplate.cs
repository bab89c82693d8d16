using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Features.Items;

/// <summary>A product that players can own.</summary>
public interface IProductTemplate : IExtensionDataProvider
{
    MongoId Id { get; }

    /// <summary>The name of its icon.</summary>
    string Skin { get; }
}
