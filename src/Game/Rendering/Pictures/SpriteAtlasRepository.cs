/*
 * Passes requests for icons by name and pack to its base class, and supplies the step that turns a
 * file's bytes into a sprite.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Resources;

namespace Halvorn.Fennic.Rendering.Pictures;

/// <summary>The icons that have come in packs.</summary>
public sealed class SpriteAtlasRepository(IMessageBus messageBus) : PackedDefinitions<Sprite>(messageBus)
{
    public void RequestSprite(string name, string resourcePack) => Request(name, resourcePack);

    /// <summary>
    /// Bytes that give no sprite end in a FormatException, so null is never returned as an icon.
    /// </summary>
    protected override Sprite Read(string name, byte[] file) => Sprite.Read(name, file) ?? throw new FormatException("It is no picture.");
}
