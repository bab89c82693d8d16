namespace Halvorn.Fennic.App.Templates;

/// <summary>Takes a set that has arrived.</summary>
public delegate void SetTemplate<in T>(T result, bool loadedFromCache);
