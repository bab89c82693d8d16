/*
 * Lists facts about the build, the user, the server and the device. Show measures disk space once
 * for each opening, Update counts frames while the page is in view, and PrintScrollViewContent
 * reads the rest anew at each drawing.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Debug.Overlay;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Says which game this is, whose, where its server is, and how much room it has.</summary>
public sealed class InfoDebugMode : AbstractDebugMode
{
    private const string Unknown = "unknown";

    private readonly FrameRate frames = new();
    private string occupiedCacheSpace = Unknown, availableDriveSpace = Unknown;
    private bool showCurrentObjectCount;

    public override string Name => "Info";
    public override string Description => "Provides some information about the game";
    public override int Priority => 12;

    public override void Show()
    {
        base.Show();
        var cache = new DirectoryInfo(World.Current.System<Folders>().Cache);
        // This walks through the whole cache folder, which is too slow to repeat at each drawing.
        // A missing folder counts as 0 bytes.
        occupiedCacheSpace = Size(cache.Exists ? cache.EnumerateFiles("*", SearchOption.AllDirectories).Sum(static file => file.Length) : 0);
        // The drive that lies nearest above it: one may be mounted anywhere.
        var drive = DriveInfo.GetDrives()
            .Where(drive => drive.IsReady && cache.FullName.StartsWith(drive.RootDirectory.FullName, StringComparison.Ordinal))
            .MaxBy(static drive => drive.RootDirectory.FullName.Length);
        // With roots / and /data, a cache in /data/app matches both, and the longer /data wins. If
        // no ready drive matches, the text is unknown.
        availableDriveSpace = drive is null ? Unknown : Size(drive.AvailableFreeSpace);
    }

    public override void Update(bool viewEnabled)
    {
        // The average stands still while the page is out of view.
        if (viewEnabled) frames.Count();
    }

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        var world = World.Current;
        var config = ServiceLocator.GetService<IConfigDataProvider>().ConfigData;
        sketch.Label($"Platform:{world.System<Machine>().Platform}");
        sketch.Label($"Version {Bootstrap.GameVersion}");
        sketch.Label($"Loca:{Loca.Get("loca_version")}");
        sketch.Label($"Server:{config.Remote.EndPoint}");
        sketch.Label($"CDN:{config.Cdn.BaseURL}");
        sketch.Label($"User: {ServiceLocator.GetService<IUserManager>().User?.Id}");
        sketch.Label($"{FrameRate.Live:0.00} fps(realtime)");
        // The average covers the last full tick and is 0 until the first one ends: 30 frames in
        // half a second give 60.
        sketch.Label($"{frames.Average} fps ({FrameRate.Tick}s average)");
        sketch.Label($"Occupied Cache Space: {occupiedCacheSpace}");
        sketch.Label($"Available Drive Space: {availableDriveSpace}");
        if (sketch.Button(showCurrentObjectCount ? "Hide current component count" : "Show current component count"))
            showCurrentObjectCount = !showCurrentObjectCount;
        // Counting goes through the components of the world, hidden ones too, at each drawing, so
        // it only runs while switched on.
        if (!showCurrentObjectCount) return;
        sketch.Label($"ComponentCount:{world.FindAll<Component>(hidden: true).Count()}");
        sketch.Label("Watch your frames die!");
    }

    /// <summary>
    /// Puts the exact number of bytes in brackets after the readable form, which is rounded for
    /// people.
    /// </summary>
    private static string Size(long bytes) => $"{StringUtils.HumanReadableBytesIEC(bytes)} ({bytes})";
}
