using Halvorn.Fennic.Rules.Animals;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>An animal that has grown up, as somebody tries it out.</summary>
public sealed record AnimalGrowData(string AnimalId = "", string? VariantId = null, int Level = 0, Gender Gender = default, bool IsShiny = false);
