namespace Halvorn.Fennic.Park.Definitions;

/// <summary>How an enclosure may be extended.</summary>
public sealed record EnclosureInfoDefinition(bool AllowX, bool AllowZ, int? ExtensionWidth, int? ExtensionHeight);
