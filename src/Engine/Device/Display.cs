using System.Drawing;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Windowing;
using SkiaSharp;

namespace Halvorn.Engine.Device;

/// <summary>The screen that the game shows itself on. Sizes are pixels. Without a window it is an ordinary one.</summary>
public sealed class Display
{
    private static readonly Size Usual = new(1280, 720);

    internal Window? Window { get; set; }
    internal SceneRenderer? Renderer { get; set; }
    internal Func<SKBitmap>? Camera { get; set; }

    /// <summary>The size of the window.</summary>
    public int Width => Window?.Width ?? Usual.Width;
    public int Height => Window?.Height ?? Usual.Height;

    /// <summary>Pixels of an inch.</summary>
    public float Density => 96 * (Window?.Scale ?? 1);

    /// <summary>What no camera hole or round corner covers, from the lower left corner of the window.</summary>
    public Rectangle SafeArea => Window?.SafeArea ?? new Rectangle(default, Usual);

    /// <summary>The same as shares of the window's size.</summary>
    public RectangleF SafeShare
    {
        get
        {
            var area = SafeArea;
            return new((float)area.X / Width, (float)area.Y / Height, (float)area.Width / Width, (float)area.Height / Height);
        }
    }

    /// <summary>How often a second the screen shows a new picture.</summary>
    public float RefreshRate => Window?.RefreshRate ?? 60;

    /// <summary>The sizes that the screen offers, each with its refresh rate.</summary>
    public IReadOnlyList<(int Width, int Height, float RefreshRate)> Sizes => Window?.ScreenSizes ?? [(Usual.Width, Usual.Height, 60)];

    /// <summary>How many refreshes of the screen a picture stays at least; 0 shows each at once.</summary>
    public int VerticalSync
    {
        get => Window?.VerticalSync ?? 0;
        set => Window?.VerticalSync = value;
    }

    /// <summary>How finely the world is drawn; at first, what suits the graphics driver.</summary>
    public Quality Quality
    {
        get => Renderer?.Quality ?? Quality.High;
        set => Renderer?.Quality = value;
    }

    /// <inheritdoc cref="SceneRenderer.Driver"/>
    public string Driver => Renderer?.Driver ?? "";

    /// <summary>The window shows only what a picture is taken of. A run that nobody watches gets on several times as fast.</summary>
    public bool PicturesOnly { get; set; }

    public bool FullScreen
    {
        get => Window?.FullScreen ?? false;
        set => Window?.FullScreen = value;
    }

    public void Resize(int width, int height) => Window?.Resize(width, height);

    /// <summary>Moves the pointer into the upper left corner, where it rests on nothing.</summary>
    public void PutPointerAside() => Window?.PutPointerAside();

    /// <summary>What the player sees; a routine that waited for the end of the frame gets that very frame. Empty without a window.</summary>
    public SKBitmap Picture() => Camera?.Invoke() ?? new SKBitmap(Width, Height);
}
