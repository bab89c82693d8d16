namespace Halvorn.Fennic.Progress.SystemLog.Shared;

/// <summary>A feature whose events stand in a shared log.</summary>
public interface IEntryDataProvider
{
    string Category { get; }
    string[] SubTypes { get; }

    /// <summary>Turns ids into words, for instance. It may change the tokens that it is given and return them.</summary>
    Dictionary<string, string> PreprocessEntryData(string type, Dictionary<string, string> tokens);
}
