using System.Collections;
using Halvorn.Core.Resources;
using Halvorn.Engine.Canvas.Drawing;

namespace Halvorn.Fennic.App.Resources;

/// <summary>Reads pictures.</summary>
public sealed class TextureTypeHandler(TextureRepository repository) : IResourceTypeHandler
{
    public IEnumerator Handle(ResourceDefinition definition, object data)
    {
        repository.Add(definition.Name, Sprite.Read(definition.Name, (byte[])data) ?? throw new InvalidDataException("It is no picture."));
        yield return null;
    }
}
