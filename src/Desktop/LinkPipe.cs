using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;

namespace Halvorn.Fennic.Desktop;

/// <summary>
/// The system starts the game anew for each link that the player follows. The game that runs already gets the link through this pipe,
/// and the new one ends.
/// </summary>
internal sealed class LinkPipe : IDisposable
{
    private const int Patience = 300, LongestLink = 1000;

    private readonly CancellationTokenSource end = new();

    /// <param name="folder">Each data folder has a game of its own.</param>
    /// <param name="received">Called beside the main thread.</param>
    public LinkPipe(string folder, Action<string> received) => _ = Listen(NameOf(folder), received);

    /// <returns>False if no game runs.</returns>
    public static bool Send(string folder, string link)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", NameOf(folder), PipeDirection.Out, PipeOptions.CurrentUserOnly);
            pipe.Connect(Patience);
            pipe.Write(Encoding.UTF8.GetBytes(link));
            return true;
        }
        // A folder for temporary files may have too long a name for a pipe.
        catch (Exception error) when (error is TimeoutException or IOException or UnauthorizedAccessException or ArgumentException)
        {
            return false;
        }
    }

    public void Dispose() => end.Cancel();

    private static string NameOf(string folder) =>
        $"fennic-{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(folder)))[..16]}";

    private async Task Listen(string name, Action<string> received)
    {
        try
        {
            while (true)
            {
                await using var pipe = new NamedPipeServerStream(
                    name, PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
                await pipe.WaitForConnectionAsync(end.Token);
                var link = new byte[LongestLink];
                var length = await pipe.ReadAtLeastAsync(link, LongestLink, throwOnEndOfStream: false, end.Token);
                received(Encoding.UTF8.GetString(link, 0, length));
            }
        }
        // Another game listens already, or this one ends.
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or OperationCanceledException) { }
    }
}
