namespace Halvorn.Fennic.Server.Storage;

/// <summary>Where a document lies: its kind, whose it is, and which one if there are several.</summary>
internal readonly record struct DocumentKey(string Kind, string Owner, string Part);
