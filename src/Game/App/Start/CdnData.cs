namespace Halvorn.Fennic.App.Start;

/// <summary>Where packs and pictures are downloaded from.</summary>
public sealed record CdnData(string? BaseURL);
