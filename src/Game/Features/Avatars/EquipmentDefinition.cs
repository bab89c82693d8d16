namespace Halvorn.Fennic.Features.Avatars;

/// <summary>Who of the people in "models/people" wears a piece of equipment as it is meant to look.</summary>
public sealed record EquipmentDefinition(string MaleSkin, string FemaleSkin, string ResourcePack);
