using System.Net;
using Halvorn.Core.Application;
using Halvorn.Core.Logging;
using Halvorn.Core.Messages;

namespace Halvorn.Core.WebServices;

/// <summary>
/// Sends one message after another. One that fails is tried again; when all its tries have failed, it and those behind it wait until
/// somebody calls <see cref="Reset"/>.
/// </summary>
public sealed class WebMessageManager
{
    private readonly IWebMessageSender messageSender;
    private readonly IMessageBus messageBus;
    private readonly Dictionary<int, IAsyncCall> calls = [];
    private readonly Queue<WebMessage> queue = [];
    private WebMessage? failedMessage;
    private bool sending;

    public WebMessageManager(IWebMessageSender sender, IMessageBus messageBus)
    {
        (messageSender, this.messageBus) = (sender, messageBus);
        sender.Init();
        messageBus.Subscribe<DeInitializeApplicationMessage>(_ => DeInit());
    }

    /// <summary>How often a message is tried in all.</summary>
    public int MaxRetries { get; set; } = 2;

    public int Timeout { set => messageSender.Timeout = value; }
    public int MaxTimeout { set => messageSender.MaxTimeout = value; }
    public bool DebugSession { set => messageSender.DebugSession = value; }
    public string? SessionId { set => messageSender.SessionId = value; }

    public void QueueMessage(IAsyncCall call, WebMessage message)
    {
        Logger.Log("Queuing message ");
        message.Status = WebExceptionStatus.Success;
        message.Tries = 1;
        calls[message.RequestId] = call;
        queue.Enqueue(message);
    }

    /// <summary>Sends the next message if none is under way, and deals with one that has come back.</summary>
    public void Update()
    {
        if (!sending && Next() is { } next) Send(next);
        if (!messageSender.HasNewMessages) return;

        var message = messageSender.Receive();
        // One that was sent before a restart has no call any more, and another may be under way by now.
        if (!calls.TryGetValue(message.RequestId, out var call)) return;
        if (message.Status == WebExceptionStatus.Success) Finish(message, call);
        else if (message.Tries < MaxRetries) Retry(message);
        else GiveUp(message, call);
    }

    /// <summary>Sends the message that has failed for good again, with as many tries as a new one.</summary>
    public void Reset()
    {
        messageSender.Reset();
        sending = false;
        Logger.Log("Resetting messaging queue and resending", LogLevel.Warning);
    }

    private WebMessage? Next() => failedMessage ?? (queue.TryDequeue(out var next) ? next : null);

    private void Send(WebMessage message)
    {
        sending = true;
        messageSender.Send(message);
    }

    private void Finish(WebMessage message, IAsyncCall call)
    {
        calls.Remove(message.RequestId);
        try
        {
            if (failedMessage is not null)
            {
                Logger.Log($"Connection reestablished: Last Message Status: {message.Status}", LogLevel.Warning);
                messageBus.Publish(new ServerTimeOutMessage(this, true));
            }
            call.HandleResult(message, message.Result);
        }
        // Whatever became of the answer, the next message must go out.
        finally { (failedMessage, sending) = (null, false); }
    }

    private void Retry(WebMessage message)
    {
        Logger.Log($"[Resend:b]Retry remote call due to error {message.Error}", LogLevel.Warning);
        message.Tries++;
        MarkAsResent(message);
        Send(message);
    }

    private void GiveUp(WebMessage message, IAsyncCall call)
    {
        MarkAsResent(message);
        message.Tries = 1;
        failedMessage = message;
        try { call.HandleTimeout(message.Error); }
        finally
        {
            messageBus.Publish(new ServerTimeOutMessage(this, false));
            Logger.Log($"WebException ({message.Status}) during calling {message.LogName}: {message.Error}", LogLevel.Warning);
        }
    }

    /// <summary>Forgets all messages, answered or not.</summary>
    private void DeInit()
    {
        (failedMessage, sending) = (null, false);
        queue.Clear();
        calls.Clear();
    }

    private static void MarkAsResent(WebMessage message)
    {
        if (message.PostData is null)
            Logger.Log("[Resend:b]Need to resend message but cannot add retry message id ...", LogLevel.Warning);
        else if (message.CurrentPostData is not null) message.MarkAsResent();
    }
}
