namespace Halvorn.Fennic.App.Texts;

/// <summary>Asks for all texts.</summary>
public sealed record GetLocalizationTableRequest;
