namespace Halvorn.Fennic.Rules.Modifiers;

/// <summary>A booster event, in percent of the usual: what it costs to complete parts, and the dust from the mill.</summary>
public sealed record BoosterSale(int CompletionPercent, int DustPercent) : Modifier;
