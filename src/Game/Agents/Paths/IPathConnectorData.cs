using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Agents.Paths;

/// <summary>The record of something that visitors have to reach.</summary>
public interface IPathConnectorData
{
    MongoId Id { get; }
    bool ConnectedToEntrance { get; set; }
}
