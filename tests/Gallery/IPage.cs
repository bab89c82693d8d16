using Halvorn.Engine.Hosting;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Gallery;

/// <summary>Shows one thing of the game by itself. Its name in the gallery is that of its class without "Page".</summary>
public interface IPage
{
    /// <summary>Builds what is shown below the root, with which it goes again.</summary>
    void Open(Host host, SceneObject root);

    /// <summary>Draws by hand above everything else, in pixels from the upper left corner.</summary>
    void Draw(SKCanvas canvas, int width, int height) { }
}
