namespace Halvorn.Fennic.Ui.Audio;

/// <summary>What a sound that the game asks for by name is.</summary>
/// <param name="Path">The name of its clip; usually the same.</param>
/// <param name="ResourcePack">The resource that the clip comes with.</param>
public sealed record SoundDefinition(string Path, string ResourcePack);
