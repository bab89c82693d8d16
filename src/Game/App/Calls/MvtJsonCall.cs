using Halvorn.Core.Logging;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Core.Util;
using Halvorn.Core.WebServices;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Calls;

/// <summary>
/// One method of the game server. An error ends the player's run, unless he can do without; what can't be delivered waits for the player.
/// </summary>
public class MvtJsonCall<T> : AsyncCall<T>
{
    public MvtJsonCall(BaseService service, string method) : base(service, "") =>
        (Method, ContentType) = (method, "application/json; charset=utf-8");

    public string Method { get; }

    /// <summary>The game asks it by itself, holds nobody up for it, and goes on without an answer if the server refuses.</summary>
    public bool Unasked { get; init; }

    private static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();

    /// <summary>Asks without callbacks: only the handlers of the events hear the answer.</summary>
    public void Send(params object?[] parameters)
    {
        var message = Service.RemoteServices.CreateMessage();
        PrepareMessage(message, parameters);
        Queue(this, message);
    }

    public override void PrepareMessage(WebMessage message, object?[] parameters)
    {
        Fill(message, parameters);
        message.BuildPostData();
    }

    /// <summary>Tells a message what it asks, but leaves its text to be built when it is sent.</summary>
    public void Fill(WebMessage message, params object?[] parameters)
    {
        message.ContentType = ContentType;
        message.Url = Service.BuildUrl(Url);
        message.OriginalParameters = parameters;
        message.CurrentPostData = new()
        {
            Source = Service.Name, Method = Method, Id = message.RequestId,
            Params = [$"{WebMessage.IdPrefix}{message.RequestId}", .. parameters],
        };
    }

    public override void HandleResult(WebMessage message, string? resultText)
    {
        if (resultText is null) return;
        try
        {
            if (!PrehandleResult(resultText)) return;
            Logger.ResetTime();
            var response = RemoteServices.Converter.DeserializeObject<JsonRpcResponse<T>>(resultText);
            if (response is null)
                FireError(new() { Message = $"the response is empty, not deserializeable and/or wrong formatted:{resultText}" });
            else if (response.Error is { } error) FireError(error.ToWebError());
            else FireResult(response.Result!);
        }
        catch (Exception error) { FireError(new() { Message = error.GetFormatted() }); }
    }

    /// <summary>What the player has done before he asks for something reaches the server first.</summary>
    protected override void Queue(IAsyncCall call, WebMessage message)
    {
        if (Unasked) base.Queue(call, message);
        else ServiceLocator.GetService<IBatchManager>().ExecuteBatch(() => base.Queue(call, message));
    }

    protected override void FireError(WebError error)
    {
        if (Unasked && error.Code == ServerErrors.Other) Log.Warning($"The server has refused '{Method}': {error.Message}");
        else FireServerFault(error);
        base.FireError(error);
    }

    /// <summary>The message is kept, so nobody who waits for its answer is told yet.</summary>
    protected override void FireTimeout(WebError error)
    {
        Bus.Publish(new ServerTimeOutMessage(this, false));
        Bus.Publish(new TerminateGameMessage(this, TerminateError.CriticalCommunicationTimeout, error, true));
    }

    private void FireServerFault(WebError error) =>
        Bus.Publish(new TerminateGameMessage(this, TerminateError.CriticalCommunicationFault, error, true));

    /// <summary>Looks for an exception that the server reports within a result.</summary>
    /// <returns>False when it ends the run.</returns>
    private bool PrehandleResult(string resultText)
    {
        if (!resultText.Contains("exception", StringComparison.Ordinal)) return true;
        var result = RemoteServices.Converter.DeserializeObject<JsonRpcResponse<JToken>>(resultText)?.Result;
        if ((result as JObject)?["exception"] is not JObject exception) return true;
        if (exception["forceRestart"] is JValue { Value: true })
        {
            FireServerFault(new() { Code = (int?)exception["code"] ?? 0, Message = (string?)exception["message"] });
            return false;
        }
        Bus.Show(new ShowErrorMessage(this, $"{Loca.Get("error_main_global_error_text")}:\n{exception}"));
        return true;
    }
}
