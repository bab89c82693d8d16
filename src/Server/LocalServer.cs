using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using System.Text.Json;
using Halvorn.Fennic.Rules.Safekeeping;
using Halvorn.Fennic.Server.Json;
using Microsoft.Extensions.DependencyInjection.Extensions;

namespace Halvorn.Fennic.Server;

/// <summary>The game server on this machine. It runs inside the game, inside a test, or alone for several clients.</summary>
public sealed class LocalServer : IAsyncDisposable, IDisposable
{
    private const string SessionCookie = "PHPSESSID";

    private readonly FileStream claim;
    private readonly Socket door;
    private readonly Task<WebApplication> starting;

    private LocalServer(ServerOptions options)
    {
        Directory.CreateDirectory(options.DataFolder);
        claim = Claim(Path.Combine(options.DataFolder, "claim"));
        door = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        try
        {
            door.Bind(new IPEndPoint(IPAddress.Loopback, options.Port));
            door.Listen();
            Address = new($"http://{door.LocalEndPoint}");
        }
        catch
        {
            GiveBack();
            throw;
        }
        starting = Task.Run(() => Run(options));
    }

    /// <summary>Where clients find the server.</summary>
    public Uri Address { get; }

    /// <summary>The address that the client posts its calls to.</summary>
    public Uri Endpoint => new(Address, "game");

    /// <summary>Where packs and pictures are; other addresses continue it.</summary>
    public Uri Content => new(Address, "content/");

    /// <summary>The web portal's address; "{0}" stands for the language.</summary>
    public string Portal => $"{Address}portal/{{0}}";

    /// <summary>While true, every call ends the client's run with the maintenance notice.</summary>
    public bool Maintenance
    {
        get => Services.GetRequiredService<Switchboard>().Maintenance;
        set => Services.GetRequiredService<Switchboard>().Maintenance = value;
    }

    /// <summary>For tests, which prepare their players with the server's own code.</summary>
    internal IServiceProvider Services => starting.GetAwaiter().GetResult().Services;

    /// <summary>The server answers when this returns.</summary>
    /// <exception cref="IOException">Another server works with the same folder. <see cref="StartFailure"/> puts it into words.</exception>
    public static LocalServer Start(ServerOptions options)
    {
        var server = new LocalServer(options);
        server.WaitForStart();
        return server;
    }

    /// <summary>Starts beside the game that it is for. What that asks meanwhile is answered as soon as the server runs.</summary>
    /// <inheritdoc cref="Start" path="/exception"/>
    public static LocalServer Begin(ServerOptions options)
    {
        var server = new LocalServer(options);
        // Every game asks for these soon, and they take a while.
        Prepare(static services => services.GetRequiredService<Texts>().In(null));
        Prepare(static services => services.GetRequiredService<TemplateSets>().All);
        return server;

        void Prepare(Func<IServiceProvider, object> thing) =>
            server.starting.ContinueWith(start => thing(start.Result.Services), TaskContinuationOptions.OnlyOnRanToCompletion);
    }

    /// <exception cref="Exception">Why there is no server.</exception>
    public void WaitForStart() => starting.GetAwaiter().GetResult();

    /// <summary>Until somebody ends the program from a terminal or the system's menu.</summary>
    public async Task WaitForEnd()
    {
        var end = new TaskCompletionSource();
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Leave);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Leave);
        await end.Task;

        void Leave(PosixSignalContext signal)
        {
            signal.Cancel = true;
            end.TrySetResult();
        }
    }

    public async ValueTask DisposeAsync()
    {
        await ((Task)starting).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        if (!starting.IsCompletedSuccessfully) return;
        var application = starting.Result;
        var copy = application.Services.GetRequiredService<SafetyCopy>();
        AnnounceEnd();
        await application.StopAsync();
        await application.DisposeAsync();
        copy.Renew();
        claim.Dispose();
    }

    /// <summary>From here on, the next start waits for the end. That comes all the same if the disk fails.</summary>
    public void AnnounceEnd()
    {
        try { claim.SetLength(1); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>For callers who have to stay on their thread.</summary>
    public void Dispose() => DisposeAsync().AsTask().GetAwaiter().GetResult();

    /// <summary>
    /// Only one server works with a folder. One that ends still stores the zoo when its window has gone, which takes a slow disk some seconds:
    /// that is waited for.
    /// </summary>
    private static FileStream Claim(string file)
    {
        for (var patience = 300;; patience--)
        {
            try { return new(file, FileMode.Create, FileAccess.Write, FileShare.None); }
            catch (IOException error) when (patience > 0 && Disk.IsTaken(error) && new FileInfo(file).Length > 0) { Thread.Sleep(100); }
        }
    }

    private WebApplication Run(ServerOptions options)
    {
        WebApplication? application = null;
        try
        {
            // This takes a moment, in which the rest can begin.
            var kinds = Task.Run(static () => new DocumentKinds(typeof(IFeature).Assembly.GetTypes(), DocumentUses.All));
            application = Build(options, kinds);
            Open(application, options);
            return application;
        }
        catch
        {
            (application as IDisposable)?.Dispose();
            GiveBack();
            throw;
        }
    }

    private void GiveBack()
    {
        door.Dispose();
        claim.Dispose();
    }

    private WebApplication Build(ServerOptions options, Task<DocumentKinds> kinds)
    {
        var file = Path.Combine(options.DataFolder, "server.db");
        // Otherwise it would take the settings of whatever else lies in the folder that the player started it in, and watch all below that.
        var builder = WebApplication.CreateSlimBuilder(
            ["--contentRoot", AppContext.BaseDirectory, "--hostBuilder:reloadConfigOnChange=false"]);
        builder.WebHost.ConfigureKestrel(kestrel =>
        {
            // Without what the environment may have for other servers.
            kestrel.Configure();
            kestrel.Listen((IPEndPoint)door.LocalEndPoint!);
            kestrel.Limits.MaxRequestBodySize = Doorman.LargestRequestBytes;
        });
        builder.WebHost.UseSockets(sockets => sockets.CreateBoundListenSocket = _ => door);
        builder.Logging.SetMinimumLevel(LogLevel.Warning);
        builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
        builder.Services.AddSingleton(options);
        builder.Services.AddSingleton(_ => new Database(file));
        builder.Services.AddSingleton(services => new SafetyCopy(file, options.Time, services.GetRequiredService<ILogger<SafetyCopy>>()));
        builder.Services.AddSingleton(_ => kinds.GetAwaiter().GetResult());
        builder.Services.AddSingleton<Tables>();
        builder.Services.AddSingleton<Texts>();
        builder.Services.AddSingleton<FeatureIndex>();
        builder.Services.AddSingleton<Switchboard>();
        foreach (var feature in FeatureIndex.Features) builder.Services.TryAddSingleton(feature);
        return builder.Build();
    }

    private static void Open(WebApplication application, ServerOptions options)
    {
        application.Services.GetRequiredService<SafetyCopy>().Recover();
        application.Services.GetRequiredService<DocumentKinds>().BringUpToDate(application.Services.GetRequiredService<Database>());
        var index = application.Services.GetRequiredService<FeatureIndex>();
        foreach (var feature in FeatureIndex.Features)
            index.Add((IFeature)application.Services.GetRequiredService(feature), options.Developer);
        application.Services.GetRequiredService<Switchboard>().Change(turn =>
        {
            foreach (var handler in index.ServerStart) handler.Invoke(turn);
            return true;
        });
        application.Use(Doorman.Admit);
        application.MapPost("/game", Answer);
        foreach (var feature in FeatureIndex.Features.Select(application.Services.GetRequiredService).OfType<IWebFeature>())
            feature.Map(application);
        application.Start();
    }

    private static async Task<IResult> Answer(HttpRequest request, HttpResponse response, Switchboard switchboard, SafetyCopy copy)
    {
        if (!request.HasJsonContentType()) return Results.StatusCode(StatusCodes.Status415UnsupportedMediaType);
        Envelope? message;
        try { message = await JsonSerializer.DeserializeAsync<Envelope>(request.Body, Wire.Lenient, request.HttpContext.RequestAborted); }
        catch (JsonException) { return Results.BadRequest(); }
        if (message is not { Source: not null, Method: not null, Params.ValueKind: JsonValueKind.Array }) return Results.BadRequest();

        var known = request.Cookies[SessionCookie] ?? request.Query[SessionCookie];
        try
        {
            var (answer, session) = await switchboard.Answer(message, known);
            copy.RenewIfDue();
            if (session != known) response.Headers.SetCookie = $"{SessionCookie}={session}; path=/; HttpOnly";
            return Results.Bytes(answer, "application/json; charset=utf-8");
        }
        catch (Exception error) when (Disk.TroubleOf(error) is { } trouble)
        {
            return Results.Text(trouble, statusCode: DiskTrouble.Status);
        }
    }

    /// <summary>A game that is told to end has something to save first, so it decides when its server ends.</summary>
    private sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
