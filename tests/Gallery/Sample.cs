using Halvorn.Engine.Canvas.Drawing;

namespace Halvorn.Gallery;

/// <summary>Pictures for widgets that show some.</summary>
internal static class Sample
{
    public static Sprite Picture(string name) =>
        Sprite.Read(name, File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "content", "client", "gallery", "pictures", name + ".png")))!;
}
