namespace Halvorn.Core.Resources;

/// <summary>Reads one section of a manifest.</summary>
public interface IGraphLoader
{
    void Load(IGraphSerializer node);
}
