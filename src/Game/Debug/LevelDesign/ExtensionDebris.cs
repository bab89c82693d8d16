namespace Halvorn.Fennic.Debug.LevelDesign;

/// <summary>How many of one sort of debris are to lie on a piece of land.</summary>
public sealed record ExtensionDebris(string TemplateId, int Count);
