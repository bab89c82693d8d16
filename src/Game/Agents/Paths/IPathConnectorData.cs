namespace Halvorn.Fennic.Agents.Paths;

/// <summary>The record of something that visitors have to reach.</summary>
public interface IPathConnectorData
{
    bool ConnectedToEntrance { get; set; }
}
