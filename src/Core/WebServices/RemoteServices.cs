/*
 * Passes the messages of calls to a queue that moves on with each TimedUpdate, once SetUpdater has
 * registered this object. Configure has to come before the first message, since QueueMessage
 * writes the present Endpoint and Credentials into each one. The constructor also sets the static
 * Converter, with which the calls write their bodies and read their answers, so an instance is
 * needed before a call is prepared.
 */
using System.Globalization;
using System.Net;
using System.Text;
using Halvorn.Core.Application;
using Halvorn.Core.Logging;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;

namespace Halvorn.Core.WebServices;

/// <summary>Addresses the messages to the game server and keeps their queue going.</summary>
public sealed class RemoteServices : IRemoteServices, IUpdatable, IConfigurable
{
    private readonly WebMessageManager queue;

    public RemoteServices(IJsonConverter converter, IWebMessageSender sender, IMessageBus messageBus)
    {
        // Shared by the whole process: a second instance replaces the converter for the calls of
        // the first too.
        Converter = converter;
        queue = new(sender, messageBus);
    }

    /// <summary>Writes and reads the bodies of all messages of this process.</summary>
    public static IJsonConverter Converter { get; set; } = null!;

    public string Endpoint { get; set; } = "";

    /// <summary>"name:password" for a server that asks for it, or nothing.</summary>
    public string? Credentials { get; set; }

    /// <summary>A page for the <see cref="WebServer"/> that shows what was asked.</summary>
    public static string SendResponse(HttpListenerRequest request)
    {
        var query = request.QueryString;
        var text = request.RawUrl + string.Concat(query.AllKeys.Select(key => $"{key}: {query[key]}"));
        // The text comes from the request, so it is encoded: markup in the address is shown, not
        // interpreted.
        return $"<HTML><BODY>My web page.<br>{WebUtility.HtmlEncode(text)}</BODY></HTML>";
    }

    public WebMessage CreateMessage() => WebMessage.CreateMessage();

    public void QueueMessage(IAsyncCall call, WebMessage message)
    {
        Logger.Log($"[Remoting:m]Message {message} queued.");
        // The header holds the Base64 form of the UTF-8 bytes: "a:b" gives "Basic YTpi". Later
        // changes of Credentials don't reach messages that are queued already.
        if (!string.IsNullOrEmpty(Credentials))
            message.Headers["Authorization"] = $"Basic {Convert.ToBase64String(Encoding.UTF8.GetBytes(Credentials))}";
        message.ContentType = "application/x-www-form-urlencoded; charset=utf-8";
        message.Url = Endpoint;
        message.Headers["Accept-Encoding"] = "gzip";
        Logger.Log($"[RPC:b]{message.LogName}");
        queue.QueueMessage(call, message);
    }

    public void ResetQueueTries() => queue.Reset();

    public void SetUpdater(IUpdater updater) => updater.AddUpdatable(this);

    public bool TimedUpdate(float dtime)
    {
        queue.Update();
        return true;
    }

    public bool OnFixedStep(float dtime) => true;

    /// <summary>
    /// Endpoint, credentials and session id may be absent. A number or the debug flag that is
    /// missing or can't be parsed throws, and what was set before it stays set.
    /// </summary>
    public void Configure(IConfig config)
    {
        Endpoint = config.GetValue("remote/endpoint") ?? "";
        Credentials = config.GetValue("remote/credentials");
        queue.MaxRetries = Number("maxRetries");
        queue.Timeout = Number("timeout");
        queue.MaxTimeout = Number("maxTimeout");
        queue.DebugSession = bool.Parse(Needed("debug/debugsession"));
        queue.SessionId = config.GetValue("debug/sessionid");
        Logger.Log($"[RPC:g]Endpoint set to {Endpoint} maxTimeouts: {queue.MaxRetries}");

        string Needed(string path) => config.GetValue(path) ?? throw new FormatException($"The configuration lacks \"{path}\".");
        int Number(string path) => int.Parse(Needed(path), CultureInfo.InvariantCulture);
    }
}
