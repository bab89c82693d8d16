using Halvorn.Core.WebServices;
using Halvorn.Fennic.App.Json;

namespace Halvorn.Tests.Game.Calls;

/// <summary>Stands in for the game server and answers at once.</summary>
internal sealed class AnsweringServer : IRemoteServices
{
    public AnsweringServer() => RemoteServices.Converter = new ClientJsonConverter();

    /// <summary>What it says to each method, given the parameters.</summary>
    public Dictionary<string, Func<IReadOnlyList<object?>, object?>> Answers { get; } = [];

    /// <summary>The methods that were called.</summary>
    public List<string> Asked { get; } = [];

    public string Endpoint { get; set; } = "";

    public WebMessage CreateMessage() => WebMessage.CreateMessage();

    public void QueueMessage(IAsyncCall call, WebMessage message)
    {
        var method = message.CurrentPostData!.Method!;
        Asked.Add(method);
        call.HandleResult(message, RemoteServices.Converter.SerializeObject(new { result = Answers[method](message.OriginalParameters!) }));
    }

    public void ResetQueueTries() { }
}
