/*
 * Opens the gallery in a window, saves one page as a PNG, or takes the story pictures, as the
 * options ask. Saving runs offscreen on a DrivenTime that begins at a fixed moment. The exit code
 * is 0 after saving, 1 for unclear arguments or a window error, and otherwise what Host.Run
 * returns.
 */
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Text;
using Halvorn.Engine.Timing;
using Halvorn.Engine.Windowing;
using Halvorn.Gallery;
using SkiaSharp;

Log.Received += entry => Console.Error.WriteLine(entry.Type is LogType.Exception ? entry.Trace : $"{entry.Type}: {entry.Text}");
try
{
    var options = Options.Read(args);
    var page = options.Page is { } name ? Gallery.Find(name) : (int?)null;
    // Null means a window; the tests of time below rest on this.
    var time = (options.Picture ?? options.Story) is null ? null : new DrivenTime(DateTimeOffset.UnixEpoch);
    using var host = new Host("Gallery", options.Width, options.Height, time, offscreen: time is not null);
    var display = host.World.System<Display>();
    // A quality that was asked for wins. Otherwise pictures get High and a window keeps the
    // display's own.
    display.Quality = options.Quality ?? (time is null ? display.Quality : Quality.High);
    Language.Current = options.Language;
    if (options.Story is not null)
    {
        StoryPictures.Take(host, new DrivenPlayer(host, time!), options.Story);
        return 0;
    }
    // Has to be filled before a page opens, because pages read it in Open.
    var selection = host.World.System<Selection>();
    (selection.Only, selection.States, selection.Hour) = (
        options.Only.Split(',', StringSplitOptions.RemoveEmptyEntries),
        options.State.Split(',', StringSplitOptions.RemoveEmptyEntries), options.Hour);
    var gallery = new Gallery(host);
    gallery.Open(page ?? 0);
    if (time is null || page is null) gallery.ShowList();
    if (time is null) return host.Run();

    new DrivenPlayer(host, time).Wait(options.Seconds);
    using var picture = host.Picture();
    using var file = File.Create(options.Picture!);
    picture.Encode(file, SKEncodedImageFormat.Png, 100);
    return 0;
}
catch (FormatException error)
{
    Console.Error.WriteLine($"{error.Message}\n{Options.Usage}");
    return 1;
}
catch (WindowException error)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
