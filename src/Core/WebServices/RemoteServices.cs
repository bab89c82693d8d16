using System.Globalization;
using System.Text;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Core.Utils;

namespace Halvorn.Core.WebServices;

/// <summary>Addresses the messages to the game server and keeps their queue going.</summary>
public class RemoteServices : IRemoteServices, IUpdatable, IConfigurable
{
    public RemoteServices(IJsonConverter converter, IWebMessageSender sender, IMessageBus messageBus)
    {
        Converter = converter;
        Queue = new(sender, messageBus);
    }

    /// <summary>Writes and reads the bodies of all messages of this process.</summary>
    public static IJsonConverter Converter { get; set; } = null!;

    public virtual string Endpoint { get; set; } = "";

    /// <summary>"name:password" for a server that asks for it, or nothing.</summary>
    public string? Credentials { get; set; }

    protected WebMessageManager Queue { get; }

    public virtual WebMessage CreateMessage() => WebMessage.CreateMessage();

    public virtual void QueueMessage(IAsyncCall call, WebMessage message)
    {
        Logger.Log($"[Remoting:m]Message {message} queued.");
        if (!string.IsNullOrEmpty(Credentials))
            message.Headers["Authorization"] = $"Basic {Convert.ToBase64String(Encoding.UTF8.GetBytes(Credentials))}";
        message.ContentType = "application/x-www-form-urlencoded; charset=utf-8";
        message.Url = Endpoint;
        message.Headers["Accept-Encoding"] = "gzip";
        Logger.Log($"[RPC:b]{message.LogName}");
        Queue.QueueMessage(call, message);
    }

    public virtual void ResetQueueTries() => Queue.Reset();

    public virtual void SetUpdater(IUpdater updater) => updater.AddUpdatable(this);

    public virtual bool TimedUpdate(float dtime)
    {
        Queue.Update();
        return true;
    }

    public virtual bool OnFixedStep(float dtime) => true;

    public virtual void Configure(IConfig config)
    {
        Endpoint = Text("remote/endpoint");
        Credentials = Text("remote/credentials");
        Queue.MaxRetries = Number("maxRetries");
        Queue.Timeout = Number("timeout");
        Queue.MaxTimeout = Number("maxTimeout");
        Queue.DebugSession = bool.Parse(Text("debug/debugsession"));
        Queue.SessionId = config.GetValue("debug/sessionid");
        Logger.Log($"[RPC:g]Endpoint set to {Endpoint} maxTimeouts: {Queue.MaxRetries}");

        string Text(string path) => config.GetValue(path) ?? throw new FormatException($"The configuration lacks \"{path}\".");
        int Number(string path) => int.Parse(Text(path), CultureInfo.InvariantCulture);
    }
}
