namespace Halvorn.Fennic.Guidance.Hints;

/// <summary>What the advisor is made from: nothing of her is stored.</summary>
public sealed class AdvisorData;
