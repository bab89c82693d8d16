namespace Halvorn.Fennic.Progress.SystemLog.Shared;

/// <summary>What a log that words its entries by itself has read from their parameters.</summary>
public interface IEntryData;
