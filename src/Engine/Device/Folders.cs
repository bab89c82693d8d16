namespace Halvorn.Engine.Device;

/// <summary>Where the application keeps what it writes.</summary>
public sealed class Folders
{
    /// <summary>Kept for good, for this player of the machine.</summary>
    public string Data { get; set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), Product.Name);

    /// <summary>The player's own, where he looks for files.</summary>
    public string Documents { get; set; } = Environment.GetFolderPath(
        Environment.SpecialFolder.MyDocuments, Environment.SpecialFolderOption.DoNotVerify);

    /// <summary>Can be fetched again if it gets lost.</summary>
    public string Cache => Path.Combine(Data, "Cache");

    /// <summary>Where the many games of the tests leave models, sounds and photographs for each other. None for players.</summary>
    public string? Shared { get; set; }
}
