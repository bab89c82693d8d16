namespace Halvorn.Core.Resources;

/// <summary>A sprite sheet has no sprite of the name that was asked for.</summary>
public sealed class EntryNotFoundException(string? message = null) : Exception(message);
