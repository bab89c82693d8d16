namespace Halvorn.Fennic.App.Texts;

/// <summary>Asks for a single text by its key.</summary>
public sealed record GetLocalizationRequest(string hash);
