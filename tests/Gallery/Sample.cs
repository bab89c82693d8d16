using Halvorn.Engine.Assets;
using Halvorn.Engine.Canvas.Drawing;

namespace Halvorn.Gallery;

/// <summary>Pictures for widgets that show some.</summary>
internal static class Sample
{
    public static Sprite Picture(string name) =>
        Sprite.Read(name, BuiltIn.Bytes($"gallery/pictures/{name}"))!;
}
