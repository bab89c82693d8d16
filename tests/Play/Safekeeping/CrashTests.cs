using System.Diagnostics;
using System.Globalization;
using System.Text;
using Halvorn.Engine.Device;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Server;

namespace Halvorn.Tests.Play.Safekeeping;

/// <summary>Game and server run as programs of their own and are killed again and again while the player plays.</summary>
[Trait(SideBySide.Long, "")]
public sealed class CrashTests : IDisposable
{
    private const string FolderName = "FENNIC_CRASH_FOLDER", ServerName = "FENNIC_CRASH_SERVER";

    private readonly string folder = Directory.CreateTempSubdirectory("fennic").FullName;
    private readonly Random random = new(7);
    private readonly List<Process> running = [];

    [Fact]
    public async Task Killing_game_and_server_at_any_moment_loses_and_doubles_nothing()
    {
        const int kills = 6;
        var server = StartServer("0", out var address);
        for (var i = 0; i < kills; i++)
        {
            var seen = Seen;
            var player = StartPlayer(address);
            // However slow the machine is, each life has some deeds.
            while (Seen <= seen + 5 && !player.HasExited) await Task.Delay(10);
            if (i % 2 == 1)
            {
                await Task.Delay(random.Next(200));
                Kill(server);
                server = StartServer($"{new Uri(address).Port}", out _);
            }
            await Task.Delay(random.Next(300));
            if (player.HasExited) Assert.Fail(await player.StandardOutput.ReadToEndAsync());
            Kill(player);
        }

        await File.WriteAllTextAsync(Path.Combine(folder, "stop"), "");
        var last = StartPlayer(address);
        var said = await last.StandardOutput.ReadToEndAsync();
        await last.WaitForExitAsync();
        Assert.True(last.ExitCode == 0, said);
        Assert.True(Seen > kills * 5);
    }

    /// <summary>
    /// The player who gets killed. He wins 1, then 2, then 3 and so on, so that the sum tells which of it the server knows. What he has
    /// seen happen must be there when he comes back; what he had no time to see may be.
    /// </summary>
    [Fact(Explicit = true)]
    public void Play_until_killed()
    {
        var data = Environment.GetEnvironmentVariable(FolderName)!;
        using var game = new TestGame(data, new Uri(Environment.GetEnvironmentVariable(ServerName)!));
        game.NeedNotAgree("the server runs in another process; the sum that it knows is checked at each start");
        game.Open();
        var restarting = false;
        while (!IsPlaying(game, ref restarting)) { }
        var won = game.Service<IUserManager>().User.CurrentXp;
        var last = (int)Math.Round((Math.Sqrt(8 * won + 1) - 1) / 2);
        Assert.Equal((long)last * (last + 1) / 2, won);
        Assert.InRange(last, ReadSeen(data), ReadSeen(data) + 1);
        while (!File.Exists(Path.Combine(data, "stop")))
        {
            if (!IsPlaying(game, ref restarting)) continue;
            new GrantXp(++last, last % 10 == 0 ? BatchType.Instant : BatchType.Lazy).Execute();
            game.Run();
            SafeFile.Write(Path.Combine(data, "seen"), Encoding.UTF8.GetBytes($"{last}"), flush: false);
        }
    }

    public void Dispose()
    {
        running.ForEach(Kill);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Answers whatever the game asks, and tells whether the player can go on.</summary>
    private static bool IsPlaying(TestGame game, ref bool restarting)
    {
        var loggedIn = game.Service<IUserManager>().User.SupportId != "";
        restarting &= loggedIn;
        if (game.Shows("Try again")) Choose(game, "Try again");
        else if (game.Shows("Restart"))
        {
            Choose(game, "Restart");
            restarting = true;
        }
        else if (loggedIn && !restarting) return true;
        else game.Run();
        return false;
    }

    /// <summary>A popup that is on its way out asks nothing any more.</summary>
    private static void Choose(TestGame game, string words)
    {
        game.Click(words);
        game.Player.WaitUntil(() => !game.Shows(words), seconds: 1);
    }

    private int Seen => ReadSeen(folder);

    private static int ReadSeen(string folder) =>
        Path.Combine(folder, "seen") is var file && File.Exists(file) ? int.Parse(File.ReadAllText(file), CultureInfo.InvariantCulture) : 0;

    private Process StartPlayer(string address) => Start(new("dotnet",
        [typeof(CrashTests).Assembly.Location, "--explicit", "only", "--filter-method", $"*{nameof(Play_until_killed)}"])
    {
        Environment = { [FolderName] = folder, [ServerName] = address, [SideBySide.FolderName] = null },
    });

    private Process StartServer(string port, out string address)
    {
        // A trophy for his level would add to the player's sum.
        var server = Start(new("dotnet",
        [
            typeof(LocalServer).Assembly.Location, "--port", port, "--data", Path.Combine(folder, "server"), "--developer",
            "--achievements", "false",
        ]));
        address = server.StandardOutput.ReadLine()!.Split(' ')[^1].Replace("/game", "");
        // What it says is read, or it would halt as soon as nobody listens.
        _ = server.StandardOutput.ReadToEndAsync();
        return server;
    }

    private Process Start(ProcessStartInfo program)
    {
        program.RedirectStandardOutput = true;
        var started = Process.Start(program)!;
        running.Add(started);
        return started;
    }

    private static void Kill(Process process)
    {
        process.Kill();
        process.WaitForExit();
    }
}
