namespace Halvorn.Fennic.App.Constants;

/// <summary>Asks for all constants.</summary>
public sealed record GetGameConstantsTableRequest;
