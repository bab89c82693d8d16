namespace Halvorn.Fennic.App.Constants;

/// <summary>All constants by their names, whatever kind each is of.</summary>
public sealed class GetGameConstantsTableResponse : Dictionary<string, object?>;
