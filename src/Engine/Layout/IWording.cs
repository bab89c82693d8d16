namespace Halvorn.Engine.Layout;

/// <summary>Knows the texts of the player's language.</summary>
public interface IWording
{
    /// <returns>None for an unknown key.</returns>
    string? Find(string key);
}
