/*
 * Sends web requests on background tasks that share one client. Send starts the clock of a call
 * and runs Ask, which writes the request, reads the answer in parts and turns every exception into
 * an error text. The result is posted to the main thread, where HttpCall.Finish stores it and
 * calls back. Silence, not total duration, ends a call: each part that arrives starts its time
 * anew.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Engine.Device;

/// <summary>Talks to web servers beside the frames, and brings the answers back to the main thread.</summary>
public sealed class Http
{
    /// <summary>
    /// The client's own timeout is off because it would limit the whole request; BeginTime limits
    /// the silences instead.
    /// </summary>
    private static readonly HttpClient Client = new(new SocketsHttpHandler
    {
        UseCookies = false,
        AutomaticDecompression = DecompressionMethods.All,
        ConnectTimeout = TimeSpan.FromSeconds(15),
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        Proxy = new OutsideProxy(HttpClient.DefaultProxy),
    })
    { Timeout = Timeout.InfiniteTimeSpan };

    private readonly MainThread main = World.Current.System<MainThread>();
    private readonly List<HttpCall> underway = [];

    public HttpCall Send(HttpCall call)
    {
        BeginTime(call);
        call.Started = Stopwatch.GetTimestamp();
        underway.RemoveAll(static other => other.Done);
        underway.Add(call);
        // Reserved before the task starts, so places are taken in the order of the Send calls,
        // whichever answer comes first.
        var place = main.Reserve();
        call.Underway = Task.Run(() => Ask(call, place));
        return call;
    }

    /// <summary>Halts until what is underway has been answered.</summary>
    /// <param name="seconds">Who has been waited for that long is not waited for any more.</param>
    public void WaitForAnswers(double seconds)
    {
        foreach (var call in underway)
        {
            // Counted from when the call was sent, not from now: with 5 seconds, one sent 3
            // seconds ago gets 2 more, and one sent 6 seconds ago none.
            var left = TimeSpan.FromSeconds(seconds) - Stopwatch.GetElapsedTime(call.Started);
            if (!call.Done && left > TimeSpan.Zero) call.Underway.Wait(left);
        }
    }

    /// <summary>Anew with each part of the answer: a long one may take longer than a silence.</summary>
    private static void BeginTime(HttpCall call)
    {
        // Calling CancelAfter again replaces the running timer. With a patience of 10, a part that
        // arrives after 8 seconds moves the end to 18. Without patience no timer is set.
        if (call.Patience is { } seconds) call.Cancellation.CancelAfter(TimeSpan.FromSeconds(seconds));
    }

    private async Task Ask(HttpCall call, long place)
    {
        var (error, status, bytes, headers) = ((string?)null, 0, Array.Empty<byte>(), new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase));
        try
        {
            using var question = Write(call);
            // Returns once the headers are there, so that Read can watch time, length and progress
            // while the body arrives.
            using var answer = await Client.SendAsync(question, HttpCompletionOption.ResponseHeadersRead, call.Cancellation.Token);
            foreach (var (name, values) in answer.Headers.Concat(answer.Content.Headers)) headers[name] = string.Join(", ", values);
            bytes = await Read(answer.Content, call);
            // Set only after the whole body was read: an answer that breaks off midway ends with
            // status 0, which HttpCall counts as unreachable.
            status = (int)answer.StatusCode;
            if (status >= 400) error = $"HTTP {status} {answer.ReasonPhrase}";
        }
        catch (Exception failure)
        {
            // Abort also cancels, but it has finished the call by then, so Finish ignores this
            // text.
            error = failure switch
            {
                OperationCanceledException => "Request timeout",
                HttpRequestException { InnerException: SocketException { SocketErrorCode: SocketError.HostNotFound or SocketError.TryAgain } } =>
                    "Cannot resolve destination host",
                HttpRequestException { InnerException: SocketException } => "Cannot connect to destination host",
                _ => failure.Message,
            };
        }
        main.Post(() => call.Finish(error, status, bytes, headers), place);
    }

    private static HttpRequestMessage Write(HttpCall call)
    {
        if (!Uri.TryCreate(call.Address, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
            throw new FormatException($"\"{call.Address}\" is no web address.");
        var question = new HttpRequestMessage(call.Method, address);
        if (call.Body is { } body) question.Content = new ByteArrayContent(body);
        // Headers that describe the body, such as Content-Type, are refused by the request and go
        // to its content; without a body they are dropped.
        foreach (var (name, value) in call.Headers)
            if (!question.Headers.TryAddWithoutValidation(name, value)) question.Content?.Headers.TryAddWithoutValidation(name, value);
        return question;
    }

    private static async Task<byte[]> Read(HttpContent content, HttpCall call)
    {
        using var stream = await content.ReadAsStreamAsync(call.Cancellation.Token);
        using var read = new MemoryStream();
        var part = new byte[64 * 1024];
        for (int count; (count = await stream.ReadAsync(part, call.Cancellation.Token)) > 0;)
        {
            BeginTime(call);
            read.Write(part, 0, count);
            // Without a limit the comparison with null is false, so any length passes.
            if (read.Length > call.LongestAnswer) throw new IOException("The answer is too long.");
            if (content.Headers.ContentLength is > 0 and var length) call.Progress = Math.Min(1, (float)read.Length / length);
        }
        return read.ToArray();
    }

    /// <summary>The system's proxy, but not for servers on this machine: the proxy can't know them.</summary>
    private sealed class OutsideProxy(IWebProxy system) : IWebProxy
    {
        public ICredentials? Credentials
        {
            get => system.Credentials;
            set => system.Credentials = value;
        }

        public Uri? GetProxy(Uri destination) => system.GetProxy(destination);

        public bool IsBypassed(Uri host) => host.IsLoopback || system.IsBypassed(host);
    }
}
