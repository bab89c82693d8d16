using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Rendering.Pictures;

/// <summary>An icon that was missing can be shown.</summary>
public sealed class SpriteAtlasLoadedMessage(object sender, string atlasName) : MessageBase(sender)
{
    /// <summary>As <see cref="AtlasLoader.GetAtlasForIcon"/> gives it.</summary>
    public string AtlasName => atlasName;
}
