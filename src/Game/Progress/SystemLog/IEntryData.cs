namespace Halvorn.Fennic.Progress.SystemLog;

/// <summary>What a provider has read from the parameters of an entry.</summary>
public interface IEntryData;
