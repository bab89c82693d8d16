using System.Collections;
using System.Net;
using System.Text;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Core.WebServices;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.Rules.Safekeeping;

namespace Halvorn.Fennic.App.Calls;

/// <summary>Posts messages to the game server, and says so when it takes long to answer.</summary>
public sealed class UniWebMessageSender : Component, IWebMessageSender
{
    /// <summary>Set by the sender of a message that belongs to another session than the present one.</summary>
    internal const string CookieHeader = "Cookie";

    /// <summary>In seconds. The connection counts as lost from the first limit on, with a reminder at each step up to the last.</summary>
    private const double LongWait = 5, FirstLimit = 30, LimitStep = 10, LastLimit = 90;

    private readonly Queue<WebMessage> incoming = [];
    private Cookies cookies = null!;
    private IMessageBus bus = null!;

    public int Timeout { get; set; }
    public int MaxTimeout { get; set; }
    public bool DebugSession { get; set; }
    public string? SessionId { get; set; }
    public bool HasNewMessages => incoming.Count > 0;

    public void Init()
    {
        cookies = World.System<Cookies>();
        bus = ServiceLocator.GetService<IMessageBus>();
        bus.Subscribe<DeInitializeApplicationMessage>(_ => OnDeInitialize());
    }

    public void Send(WebMessage message)
    {
        if (string.IsNullOrEmpty(message.PostData)) return;
        var ownSession = !message.Headers.ContainsKey(CookieHeader);
        var call = World.System<Http>().Send(new HttpCall(AddressOf(message, ownSession), body: Encoding.UTF8.GetBytes(message.PostData))
        {
            Headers = { ["Content-Type"] = "application/json", [CookieHeader] = ownSession ? OwnCookies() : message.Headers[CookieHeader] },
        });
        var watch = StartRoutine(Watch(call, givenUp: () => Finish(message, call, ownSession)));
        call.OnDone(_ =>
        {
            watch.Stop();
            Finish(message, call, ownSession);
        });
    }

    /// <summary>Sends it again, and tells the server that it may know it.</summary>
    public void Resend(WebMessage message)
    {
        message.CurrentPostData!.Resend = true;
        message.BuildPostData();
        message.Tries++;
        Send(message);
    }

    public WebMessage Receive() => incoming.Dequeue();

    public void Reset()
    {
        foreach (var message in incoming) message.Tries = 1;
    }

    private void Finish(WebMessage message, HttpCall call, bool ownSession)
    {
        bus.Publish(new WaitingForServerCommunicationMessage(this, false));
        // The queue counts from 1 and tries again by itself; this is for messages that have come past it.
        if (call.Error is not null && message.Tries < 1)
        {
            Resend(message);
            return;
        }
        if (call.Error is null)
        {
            bus.Publish(new ServerTimeOutMessage(this, true));
            if (ownSession && call.AnswerHeaders.TryGetValue("Set-Cookie", out var set)) cookies.Store(set);
            (message.Result, message.Status) = (call.Text, WebExceptionStatus.Success);
        }
        else if ((HttpStatusCode)call.Status is HttpStatusCode.BadRequest or HttpStatusCode.RequestEntityTooLarge)
            (message.Result, message.Status) = (Refusal(call.Error), WebExceptionStatus.Success);
        else if (call.Status == DiskTrouble.Status) (message.Error, message.Status) = (call.Text, WebExceptionStatus.RequestCanceled);
        else (message.Error, message.Status) = (call.Error, WebExceptionStatus.RequestCanceled);
        incoming.Enqueue(message);
    }

    /// <summary>A message that the server can't read has been answered: the connection is good, and trying again is of no use.</summary>
    private static string Refusal(string reason) =>
        RemoteServices.Converter.SerializeObject(new { error = new { code = ServerErrors.Other, message = reason } });

    private IEnumerator Watch(HttpCall call, Action givenUp)
    {
        // Whoever stops this before there is an answer doesn't want any.
        try
        {
            yield return Wait.RealSeconds(LongWait);
            bus.Publish(new WaitingForServerCommunicationMessage(this, true));
            yield return Wait.RealSeconds(FirstLimit - LongWait);
            for (var passed = FirstLimit; passed < LastLimit; passed += LimitStep)
            {
                bus.Publish(new ServerTimeOutMessage(this, false));
                yield return Wait.RealSeconds(LimitStep);
            }
        }
        finally { call.Abort(); }
        bus.Publish(new ServerTimeOutMessage(this, false));
        bus.Publish(new TerminateGameMessage(this, TerminateError.ForceRestart, true));
        givenUp();
    }

    private string AddressOf(WebMessage message, bool ownSession) => ownSession && cookies.Session is not "" and var session
        ? $"{message.Url}{(message.Url!.Contains('?') ? '&' : '?')}{Cookies.SessionName}={session}"
        : message.Url!;

    private string OwnCookies()
    {
        if (DebugSession) cookies["XDEBUG_SESSION"] = SessionId;
        return cookies.Header;
    }

    private void OnDeInitialize()
    {
        StopAllRoutines();
        incoming.Clear();
        cookies.EndSession();
    }
}
