/*
 * Serves HTTP on loopback prefixes, with a delegate making each body from the request. The
 * constructor checks its arguments and already starts the listener; Run then begins the loop that
 * takes requests. Each one goes to Answer on a worker thread, so the delegate must bear concurrent
 * calls. Stop closes the listener for good, so serving again takes a new instance.
 */
using System.Net;
using System.Text;

namespace Halvorn.Core.WebServices;

/// <summary>Answers a developer's browser on this machine with texts of the running game. The texts are made on worker threads.</summary>
public sealed class WebServer
{
    private readonly HttpListener listener = new();
    private readonly Func<HttpListenerRequest, string> responderMethod;

    public WebServer(string[] prefixes, Func<HttpListenerRequest, string> method)
    {
        if (!HttpListener.IsSupported) throw new NotSupportedException("Needs Windows XP SP2, Server 2003 or later.");
        if (prefixes is not { Length: > 0 }) throw new ArgumentException("There is nothing to listen to.", nameof(prefixes));
        if (method is null) throw new ArgumentException("There is nobody to answer.", nameof(method));
        foreach (var prefix in prefixes)
        {
            // A wildcard host such as + is refused too, since it doesn't parse as an absolute
            // address.
            if (!Uri.TryCreate(prefix, UriKind.Absolute, out var address) || !address.IsLoopback)
                throw new ArgumentException($"Others could reach {prefix}.", nameof(prefixes));
            listener.Prefixes.Add(prefix);
        }
        responderMethod = method;
        listener.Start();
    }

    public WebServer(Func<HttpListenerRequest, string> method, params string[] prefixes) : this(prefixes, method) { }

    /// <summary>Returns at once and answers in the background.</summary>
    public void Run() => Task.Run(async () =>
    {
        Console.WriteLine("Webserver running...");
        while (listener.IsListening)
        {
            var context = await listener.GetContextAsync();
            // Not awaited, so a slow answer doesn't hold up the next request.
            _ = Task.Run(() => Answer(context));
        }
    });

    public void Stop()
    {
        listener.Stop();
        listener.Close();
    }

    private void Answer(HttpListenerContext context)
    {
        // Disposal ends the response on failure too, so the browser isn't left waiting.
        using var response = context.Response;
        try
        {
            var text = Encoding.UTF8.GetBytes(responderMethod(context.Request));
            // Counts bytes, not characters: "é" is 2 in UTF-8. It must be set before the body is
            // written.
            response.ContentLength64 = text.Length;
            response.OutputStream.Write(text);
        }
        catch (Exception) { response.StatusCode = (int)HttpStatusCode.InternalServerError; }
    }
}
