namespace Halvorn.Core.Resources;

/// <summary>The data of a sprite sheet can't be read.</summary>
public sealed class TXAParseExeption(string? message = null) : Exception(message);
