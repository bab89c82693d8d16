/*
 * Runs the real server as a separate process, kills it twelve times at varying moments, and checks
 * the total in a thirteenth life. All lives share one data folder and one client, which logs in
 * once and afterwards resends what was left unanswered.
 */
using System.Diagnostics;

namespace Halvorn.Tests.Server.Storage;

public sealed class CrashTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("fennic").FullName;

    /// <summary>
    /// The server is killed while it works. What it has answered is stored, and what it had under way is carried out once.
    /// </summary>
    [Fact]
    public async Task Killing_the_server_at_any_moment_loses_and_doubles_nothing()
    {
        const int kills = 12;
        var random = new Random(7);
        var endpoint = new Uri("http://127.0.0.1");
        // The client asks for the endpoint through a function because each life of the server
        // listens on a new port.
        var client = new TestClient(() => endpoint, TimeProvider.System);
        // Counts up across all lives, so no amount is granted twice on purpose. With equal
        // amounts, one lost grant and one doubled grant would cancel out in the sum.
        long sent = 0;
        for (var round = 0; round <= kills; round++)
        {
            using var process = Start(out endpoint);
            if (round == 0) await client.Login();
            else await client.Resend();
            if (round < kills)
            {
                // However slow the machine is, each life has some deeds.
                await client.Do("grantXp", new { amount = ++sent });
                // The kill comes after 1 to 119 milliseconds, while the loop below is sending. The
                // counter rises before each request, so the grant that the kill interrupts is
                // included in the expected sum and must be made good by Resend.
                var killed = Task.Delay(random.Next(1, 120)).ContinueWith(_ => process.Kill());
                try
                {
                    while (true) await client.Do("grantXp", new { amount = ++sent });
                }
                catch (HttpRequestException) { await killed; }
            }
            else
            {
                // The amounts 1, 2, 3 and so on up to n add up to n(n + 1) / 2; three grants, for
                // example, make 6.
                Assert.Equal(sent * (sent + 1) / 2, (long)(await client.User())["current_xp"]!);
                process.Kill();
            }
            // The old process must be gone before the next one opens the same data folder.
            await process.WaitForExitAsync();
        }
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private Process Start(out Uri endpoint)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Halvorn.Fennic.Server.dll");
        var process = Process.Start(new ProcessStartInfo("dotnet", [program, "--port", "0", "--data", folder, "--developer"])
        {
            RedirectStandardOutput = true,
        })!;
        // Port 0 lets the system choose a free port, so the address has to be read from the
        // server's first line of output, where it is the last word. ReadLine also makes the test
        // wait until the server has printed it.
        endpoint = new(new Uri(process.StandardOutput.ReadLine()!.Split(' ')[^1]), "game");
        return process;
    }
}
