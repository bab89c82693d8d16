using System.Drawing;
using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using SDL;
using Silk.NET.OpenGL;
using SkiaSharp;
using static SDL.SDL3;

namespace Halvorn.Engine.Windowing;

/// <summary>The native window with its OpenGL context. There is one at a time, used by the thread that made it.</summary>
public sealed unsafe class Window : IDisposable
{
    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;
    private readonly bool offscreen;
    private int verticalSync;
    private MemoryPicture? memory;

    /// <param name="offscreen">It is drawn into memory and needs no display.</param>
    public Window(string title, int width, int height, bool offscreen = false)
    {
        if (offscreen) SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "offscreen"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
        else XDisplay.Prepare();
        // A finger stays a finger, and the mouse a mouse. A pen is a mouse, too: else it would be both, and click twice.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0"u8);
        // The click that brings the window to the front counts.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        // Else some desktops go without shadows, transparency and previews for as long as the game runs.
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0"u8);
        // Who leaves the game open wants his screen to go dark and to lock all the same.
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        // Else the system calls it by the program that runs it. The last name is that of its desktop entry.
        SDL_SetAppMetadata(title, null, title.ToLowerInvariant());
        Check(SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO), "There is no display to open a window on");

        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        // What needs depth is drawn elsewhere first.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        const SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        window = SDL_CreateWindow(title, width, height, flags);
        Check(window != null, "No window could be drawn in: please install or update the graphics driver");
        XDisplay.Watch(window);
        context = SDL_GL_CreateContext(window);
        Check(context != null, "The graphics driver offers no OpenGL 3.3: please install or update it");
        SDL_SetWindowMinimumSize(window, Math.Min(width, 640), Math.Min(height, 360));

        Gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        this.offscreen = SDL_GetCurrentVideoDriver() == "offscreen";
        VerticalSync = 1;
        Measure();
    }

    public GL Gl { get; }

    /// <summary>The framebuffer to draw into: the window's own, or what stands for it.</summary>
    public uint Buffer => memory?.Buffer ?? 0;

    /// <summary>In pixels.</summary>
    public int Width { get; private set; }

    /// <summary>In pixels.</summary>
    public int Height { get; private set; }

    /// <summary>Pixels for each unit in which the system counts positions.</summary>
    public float Density { get; private set; } = 1;

    /// <summary>Somebody can see it. While it is minimised, hidden or drawn into memory, drawing would be for nothing.</summary>
    public bool Visible =>
        !offscreen && (SDL_GetWindowFlags(window) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN)) == 0;

    /// <summary>How many refreshes of the display a picture stays at least; 0 shows each at once.</summary>
    public int VerticalSync
    {
        get => verticalSync;
        set
        {
            verticalSync = Math.Max(0, value);
            SDL_GL_SetSwapInterval(verticalSync);
        }
    }

    /// <summary>How much larger than usual the player wants things drawn on this display.</summary>
    public float Scale => SDL_GetWindowDisplayScale(window) is > 0 and var scale ? scale : 1;

    /// <summary>What nothing covers, in pixels from the lower left corner.</summary>
    public Rectangle SafeArea
    {
        get
        {
            SDL_Rect free;
            if (!SDL_GetWindowSafeArea(window, &free)) return new Rectangle(0, 0, Width, Height);
            var (width, height) = ((int)(free.w * Density), (int)(free.h * Density));
            return new Rectangle((int)(free.x * Density), Height - (int)(free.y * Density) - height, width, height);
        }
    }

    public float RefreshRate
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
            return mode != null && mode->refresh_rate > 0 ? mode->refresh_rate : 60;
        }
    }

    /// <summary>The sizes that the display can be set to.</summary>
    public IReadOnlyList<(int Width, int Height, float RefreshRate)> ScreenSizes
    {
        get
        {
            using var modes = SDL_GetFullscreenDisplayModes(SDL_GetDisplayForWindow(window));
            var sizes = new (int, int, float)[modes?.Count ?? 0];
            for (var i = 0; i < sizes.Length; i++) sizes[i] = (modes![i].w, modes[i].h, modes[i].refresh_rate);
            return sizes;
        }
    }

    public bool FullScreen
    {
        get => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        set
        {
            SDL_SetWindowFullscreen(window, value);
            // Most systems do it a moment later, and the settings show the size at once.
            SDL_SyncWindow(window);
            Measure();
        }
    }

    public string Title
    {
        get => SDL_GetWindowTitle(window) ?? "";
        set => SDL_SetWindowTitle(window, value);
    }

    internal SDL_Window* Handle => window;

    /// <summary>Asks the system for another size; it may take a moment, or decline.</summary>
    public void Resize(int width, int height)
    {
        var (wide, high) = (Math.Max(1, (int)(width / Density)), Math.Max(1, (int)(height / Density)));
        SDL_SetWindowSize(window, wide, high);
        if (!offscreen) KeepInSight(wide, high);
        Measure();
        if (!offscreen) return;
        // The driver's own picture keeps the size that it began with.
        memory?.Dispose();
        memory = new(Gl, Width, Height);
    }

    /// <summary>Stands for the window wherever the system lists what runs.</summary>
    public void ShowIcon(Sprite picture)
    {
        using var icon = new SKBitmap(new SKImageInfo(128, 128, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using (var image = picture.ToImage()) image.ScalePixels(icon.PeekPixels(), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        var surface = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PIXELFORMAT_RGBA32, icon.GetPixels(), icon.RowBytes);
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
    }

    public void Hide()
    {
        // The system would wait for ever until a window that is gone has been hidden.
        if (!XDisplay.WindowLost) SDL_HideWindow(window);
    }

    /// <summary>Asks the system to show it before all others.</summary>
    public void BringToFront()
    {
        if ((SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0) SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    public void PutPointerAside() => SDL_WarpMouseInWindow(window, 0, 0);

    public void Present() => SDL_GL_SwapWindow(window);

    /// <summary>From the system's position in the window to pixels from its lower left corner.</summary>
    internal Vector2 ToPixels(float x, float y) => new(x * Density, Height - 1 - y * Density);

    /// <summary>Takes over the size after the system has changed it.</summary>
    internal void Measure()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        // Some systems report no size for a minimised window: nothing can be laid out on that.
        if (width > 0 && height > 0) (Width, Height) = (width, height);
        var density = SDL_GetWindowPixelDensity(window);
        if (density > 0) Density = density;
    }

    public void Dispose()
    {
        memory?.Dispose();
        Gl.Dispose();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    /// <summary>Some systems let a window grow beyond the edge of the display. It moves back as far as its title stays in reach.</summary>
    private void KeepInSight(int width, int height)
    {
        int x, y, title, border;
        SDL_Rect free;
        if (!SDL_GetWindowPosition(window, &x, &y) || !SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &free)) return;
        SDL_GetWindowBordersSize(window, &title, &border, null, null);
        var left = Math.Max(free.x + border, Math.Min(x, free.x + free.w - width - border));
        var top = Math.Max(free.y + title, Math.Min(y, free.y + free.h - height - border));
        if ((left, top) != (x, y)) SDL_SetWindowPosition(window, left, top);
    }

    private static void Check(bool done, string trouble)
    {
        if (done) return;
        var reason = SDL_GetError();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        throw new WindowException(string.IsNullOrEmpty(reason) ? $"{trouble}." : $"{trouble} ({reason}).");
    }
}
