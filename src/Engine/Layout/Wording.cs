namespace Halvorn.Engine.Layout;

/// <summary>Where the texts of the world come from.</summary>
public sealed class Wording
{
    public IWording? Source { get; set; }

    /// <summary>A text that is missing shows its key.</summary>
    public string this[string key] => Source?.Find(key) ?? key;
}
