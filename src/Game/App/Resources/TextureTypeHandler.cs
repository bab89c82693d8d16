/*
 * Reads a byte array as one picture and adds it to the TextureRepository under the definition's
 * name.
 */
using System.Collections;
using Halvorn.Core.Resources;
using Halvorn.Engine.Canvas.Drawing;

namespace Halvorn.Fennic.App.Resources;

/// <summary>Reads pictures.</summary>
public sealed class TextureTypeHandler(TextureRepository repository) : IResourceTypeHandler
{
    public IEnumerator Handle(ResourceDefinition definition, object data)
    {
        repository.Add(definition.Name, Read(definition.Name, (byte[])data));
        yield return null;
    }

    /// <summary>
    /// Throws instead of returning null, so ResourceHandling marks the definition Failed.
    /// </summary>
    internal static Sprite Read(string name, byte[] file) => Sprite.Read(name, file) ?? throw new InvalidDataException("It is no picture.");
}
