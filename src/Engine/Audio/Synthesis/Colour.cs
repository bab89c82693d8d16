using Halvorn.Engine.Audio.Recipes;

namespace Halvorn.Engine.Audio.Synthesis;

/// <summary>What a layer keeps of its waves.</summary>
public sealed record Colour(FilterKind Kind, Tuning Edge);
