using System.Text;
using Halvorn.Fennic.Server;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Halvorn.Tests.Play.Harness;

/// <summary>Stands between game and server and spoils answers.</summary>
public sealed class BadConnection : IDisposable
{
    private static readonly HttpClient Http = new(new SocketsHttpHandler { UseCookies = false });

    private readonly WebApplication application;
    private TaskCompletionSource free = new();

    public BadConnection(Func<LocalServer> server)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.WebHost.ConfigureKestrel(static kestrel => kestrel.Listen(System.Net.IPAddress.Loopback, 0));
        builder.Logging.ClearProviders();
        application = builder.Build();
        application.MapPost("/game", context => Answer(context, server().Endpoint));
        application.Map("/payment/{**path}", context => Answer(context, new Uri(server().Address, context.Request.Path)));
        application.MapPost("/newsletter", context => Answer(context, new Uri(server().Address, context.Request.Path)));
        application.MapGet("/content/{**path}", (string path) => Results.Redirect(new Uri(server().Content, path).AbsoluteUri));
        application.Start();
    }

    public enum Fault
    {
        None,

        /// <summary>The server doesn't even get the question.</summary>
        Deaf,

        /// <summary>A page such as hotels show to their guests.</summary>
        Page,

        Nothing,
        Nonsense,

        /// <summary>The connection breaks in the middle.</summary>
        Half,

        /// <summary>The server reports that it has failed.</summary>
        Failure,

        /// <summary>It comes when <see cref="Release"/> is called.</summary>
        Late,
    }

    public Uri Address => new(application.Urls.Single());

    /// <summary>What is wrong with the answers from now on.</summary>
    public Fault Wrong { get; set; }

    /// <summary>Only answers to questions that contain this are spoilt.</summary>
    public string To { get; set; } = "";

    /// <summary>Commands and calls that the server refuses, by their names.</summary>
    public IReadOnlyList<string> Refused { get; set; } = [];

    /// <summary>Answers are good again, and those that were late have arrived.</summary>
    public void Release()
    {
        Wrong = Fault.None;
        free.TrySetResult();
        free = new();
        Thread.Sleep(100);
    }

    public void Dispose()
    {
        Release();
        application.StopAsync().Wait();
    }

    /// <summary>Unless it is deaf, the server gets the question, and only the answer suffers.</summary>
    private async Task Answer(HttpContext context, Uri server)
    {
        var (request, response) = (context.Request, context.Response);
        var question = await new StreamReader(request.Body).ReadToEndAsync();
        // It has never heard of them.
        foreach (var name in Refused)
            foreach (var key in (string[])["command_name", "method"])
                question = question.Replace($"\"{key}\":\"{name}\"", $"\"{key}\":\"refused {name}\"");
        // Taken first: who finds it late then is sure to be released.
        var released = free.Task;
        var wrong = question.Contains(To) ? Wrong : Fault.None;
        if (wrong == Fault.Deaf)
        {
            response.StatusCode = StatusCodes.Status503ServiceUnavailable;
            return;
        }
        var forwarded = new HttpRequestMessage(new(request.Method), $"{server}{request.QueryString}")
        {
            Content = question == "" ? null : new StringContent(question, Encoding.UTF8, "application/json"),
        };
        forwarded.Headers.TryAddWithoutValidation("Cookie", (string?)request.Headers.Cookie);
        using var answer = await Http.SendAsync(forwarded);
        if (answer.Headers.TryGetValues("Set-Cookie", out var cookies)) response.Headers.SetCookie = cookies.ToArray();
        var text = await answer.Content.ReadAsByteArrayAsync();
        if (wrong == Fault.Late) await released;
        if (wrong == Fault.Failure) response.StatusCode = 500;
        response.ContentLength = null;
        text = wrong switch
        {
            Fault.Page => "<!DOCTYPE html><html><body>Welcome to our hotel. Please log in.</body></html>"u8.ToArray(),
            Fault.Nothing => [],
            Fault.Nonsense => [.. text.Reverse()],
            _ => text,
        };
        response.ContentLength = text.Length;
        await response.Body.WriteAsync(wrong == Fault.Half ? text.AsMemory(0, text.Length / 2) : text);
        if (wrong != Fault.Half) return;
        await response.Body.FlushAsync();
        context.Abort();
    }
}
