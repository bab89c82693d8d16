namespace Halvorn.Gallery;

/// <summary>What of a page is to be seen, and in which light.</summary>
internal sealed class Selection
{
    /// <summary>Parts of names; none for all.</summary>
    public string[] Only { get; set; } = [];

    /// <summary>What is true of the things.</summary>
    public string[] States { get; set; } = [];

    public float Hour { get; set; } = 12;

    public bool Takes(string name) => Only.Length == 0 || Array.Exists(Only, part => name.Contains(part, StringComparison.Ordinal));
}
