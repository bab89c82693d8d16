using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Timing;
using Halvorn.Engine.Windowing;
using Halvorn.Fennic.App;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Desktop;
using Halvorn.Fennic.Server;

if (Options.Read(args) is not { } options) return args is ["--help"] ? 0 : 2;
Log.Received += static entry =>
{
    if (entry.Type != LogType.Log) Log.Print($"{entry.Type}: {entry.Text}\n{entry.Trace}".TrimEnd());
};
// Samples change the account that they are shown with, so it is not the player's own.
var scratch = options is { UiTest: true, DataFolder: null } ? Directory.CreateTempSubdirectory("fennic") : null;
var folder = options.DataFolder ?? scratch?.FullName ?? new Folders().Data;
if (options.Link is not null && LinkPipe.Send(folder, options.Link)) return 0;
// What comes by itself would lie over the pictures.
var eventful = !options.UiTest;
var own = new ServerOptions
{
    DataFolder = Path.Combine(folder, FennicGame.ServerFolder), Developer = options.Developer, HeadStart = options.UiTest,
    Tutorial = eventful, Story = eventful, Guidance = eventful, DailyTasks = eventful, Events = eventful, Neighbours = eventful,
};
try
{
    // Without another address, the player has a server of his own. It starts while the game opens.
    // Nothing is awaited: macOS shows windows on the first thread only, also the small one that tells what is wrong.
    using var server = options.Server is null ? LocalServer.Begin(own) : null;
    // A server elsewhere doesn't try this folder out, and a game that can't write there never gets past its title.
    if (server is null)
        File.Create(Path.Combine(Directory.CreateDirectory(folder).FullName, Path.GetRandomFileName()), 1, FileOptions.DeleteOnClose).Dispose();
    FennicGame.ReadAhead();
    // A window that is drawn without any display can't grow later.
    using var host = options.UiTest
        ? new Host("Fennic", PlayerCommandLineParams.Width, PlayerCommandLineParams.Height)
        : new Host("Fennic");
    host.Window.ShowIcon(IconBook.Find("fennec")!);
    host.World.System<Folders>().Data = folder;
    var (main, lifecycle) = (host.World.System<MainThread>(), host.World.System<Lifecycle>());
    if (options.Link is not null) lifecycle.OpenLink(options.Link);
    // The window is gone by then, and the player may start the game again.
    if (server is not null) lifecycle.Quitting += server.AnnounceEnd;
    // A game in a folder of its own isn't the one that players mean.
    if (options is { DataFolder: null, UiTest: false }) LinkScheme.Register();
    using var links = new LinkPipe(folder, link => main.Post(() =>
    {
        host.Window.BringToFront();
        lifecycle.OpenLink(link);
    }));
    FennicGame.Open(host.World, options.Server ?? server!.Address, options.Developer, options.Login);
    // The window belongs to this thread: it has to wait here.
    server?.WaitForStart();
    return host.Run();
}
catch (Exception error) when (StartFailure.Of(error, Language(), own) is { } failure)
{
    Log.Print(error.Message);
    return Fail(failure.Title, $"{failure.Text}\n\n{folder}");
}
// The machine may lack something, and the game's own files may be damaged.
catch (Exception error) when (error is WindowException or GameStartException or ContentException or InvalidDataException or IOException)
{
    return Fail("Fennic can't start", error.Message);
}
finally
{
    try { scratch?.Delete(recursive: true); }
    // A model may just be written there. The system clears its temporary files by itself.
    catch (IOException) { }
}

string Language() => new Preferences(Path.Combine(folder, Preferences.FileName))
    .Text(Localization.PLAYER_PREFS_LANGUAGE, new Machine().Language.TwoLetterISOLanguageName);

// Most players start the game without a terminal. Nobody watches a run that takes pictures.
int Fail(string title, string text)
{
    Log.Print($"{title}. {text}");
    if (!options.UiTest) MessageBox.ShowError(title, text);
    return 1;
}
