/*
 * Checks the queue that sends remote calls one after the other, repeats them when they fail and
 * hands each answer to those who wait for it. No network is involved: the nested Sender records
 * what is sent, and its Return lines up an answer which the queue fetches in a later TimedUpdate.
 * A test therefore calls, updates to send, returns an answer and updates again to have it
 * delivered. The class is its own configuration. Callbacks and connection messages go into one
 * list, so their order can be checked.
 */
using System.Net;
using System.Text;
using Halvorn.Core.Application;
using Halvorn.Core.Logging;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Core.WebServices;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Tests.Core.WebServices;

public sealed class RemoteServicesTests : IConfig
{
    private readonly MessageBus bus = new();
    private readonly Sender sender = new();
    private readonly RemoteServices remote;
    private readonly List<string> heard = [];
    private readonly NamedCall call;

    public RemoteServicesTests()
    {
        remote = new(new Converter(), sender, bus);
        remote.Configure(this);
        // One call object serves all messages of a test, so what belongs to a single message must
        // not be kept in the call.
        call = new(new(remote, "user"), "login");
        bus.Subscribe<ServerTimeOutMessage>(message => heard.Add(message.ConnectionEstablished ? "connected" : "lost"));
    }

    [Fact]
    public void A_message_carries_its_id_and_the_way_to_the_server()
    {
        call.Call(null, null, "Ann", 2.5);
        remote.TimedUpdate(0);

        var message = Assert.Single(sender.Sent);
        // The id is read from the message instead of being fixed, as it comes from a counter; the
        // next message gets the following number.
        var id = message.RequestId;
        Assert.Equal(
            $$"""{"source":"user","method":"login","params":["msg_{{id}}","Ann",2.5],"id":{{id}},"resend":false}""", message.PostData);
        Assert.Equal("http://127.0.0.1/json", message.Url);
        // Basic authentication takes the base64 form of the configured credentials. They contain
        // an umlaut, which counts as two bytes because the text is encoded as UTF-8.
        Assert.Equal("Basic YW5uOnTDvHI=", message.Headers["Authorization"]);
        Assert.Equal((20, 30, true, "debugger"), (sender.Timeout, sender.MaxTimeout, sender.DebugSession, sender.SessionId));
        Assert.Equal(id + 1, remote.CreateMessage().RequestId);
    }

    [Fact]
    public void After_three_tries_the_message_waits_for_the_player_and_says_that_it_comes_again()
    {
        // Parameters that look like the marker in front of them: only the marker may change when
        // the message is repeated. The array is spread over the call's parameters, not passed as
        // one.
        string[] parameters = ["my msg_1 and r_msg_2", "msg_3"];
        call.Call(heard.Add, error => heard.Add($"error {error.Message}"), parameters);
        call.Call(heard.Add, null);
        var first = Send();
        var id = first.RequestId;

        // Three failures wait at once, and the nine updates are more than they need, so a fourth
        // try would show up in Tries. The second call is not sent meanwhile, as the first still
        // heads the queue.
        for (var i = 0; i < 3; i++) sender.Return(first, null);
        for (var i = 0; i < 9; i++) remote.TimedUpdate(0);
        Assert.Equal([1, 2, 3], sender.Tries);
        Assert.Equal(["error no route", "lost"], heard);
        Assert.Equal([$"r_msg_{id}", .. parameters], Parameters(first));

        heard.Clear();
        // The tries start anew and the very same message goes out again. Its marker has got a
        // single r_, however often it was repeated.
        remote.ResetQueueTries();
        Assert.Same(first, Send());
        Assert.Equal([$"r_msg_{id}", .. parameters], Parameters(first));
        sender.Return(first, "late");
        remote.TimedUpdate(0);
        // Its callbacks have had their answer; only the handlers of the call hear this one.
        Assert.Equal(["connected"], heard);
        Assert.Equal(["late"], call.Results);

        sender.Return(Send(), "second");
        remote.TimedUpdate(0);
        // The return of the connection is told once, with the first answer after the loss, not
        // again with the second.
        Assert.Equal(["connected", "second"], heard);
    }

    [Fact]
    public void Each_callback_gets_the_answer_to_its_own_question()
    {
        // Both callbacks go through the same call object, so each has to be tied to its message.
        // OnComplete, which fills Results, hears both answers.
        call.Call(result => heard.Add($"first: {result}"), null);
        call.Call(result => heard.Add($"second: {result}"), null);
        sender.Return(Send(), "1");
        remote.TimedUpdate(0);
        sender.Return(Send(), "2");
        remote.TimedUpdate(0);

        Assert.Equal(["first: 1", "second: 2"], heard);
        Assert.Equal(["1", "2"], call.Results);
    }

    [Fact]
    public void A_failing_handler_does_not_hold_up_the_queue()
    {
        call.Call(_ => throw new InvalidOperationException("on purpose"), _ => heard.Add("error"));
        call.Call(heard.Add, null);
        sender.Return(Send(), "1");
        // The handler's exception leaves TimedUpdate, but by then the message no longer blocks the
        // queue: the next update sends the second call. The error callback stays silent, because
        // the request itself succeeded.
        Assert.Throws<InvalidOperationException>(() => remote.TimedUpdate(0));
        sender.Return(Send(), "2");
        remote.TimedUpdate(0);

        Assert.Equal(["2"], heard);
    }

    [Fact]
    public void After_a_restart_nobody_waits_for_old_answers()
    {
        call.Call(heard.Add, null);
        call.Call(heard.Add, null);
        var old = Send();
        // One message is under way and one waits in the queue; both are given up. The next call
        // can then be sent at once, although the old answer is still missing.
        bus.Publish(new DeInitializeApplicationMessage(this));
        call.Call(heard.Add, null);
        call.Call(heard.Add, null);
        var next = Send();
        // The late answer must neither reach a callback nor pass for the answer to the new
        // message. Otherwise one of the two updates would send the fourth call, and Sent would
        // hold three messages.
        sender.Return(old, "old");
        remote.TimedUpdate(0);
        remote.TimedUpdate(0);

        Assert.Equal([old, next], sender.Sent);
        sender.Return(next, "new");
        remote.TimedUpdate(0);
        Assert.Equal(["new"], heard);
    }

    [Fact]
    public void The_log_shows_no_passwords()
    {
        var log = new List<string>();
        // The event is static and tests of other classes may run at the same time, so the list is
        // locked and the handler taken off again.
        EventHandler<LogEventArgs> sink = (_, entry) => { lock (log) log.Add(entry.Message); };
        Logger.LoggingMessage += sink;
        call.Call(null, null, "Ann", "open sesame");
        var message = Send();
        // Three failures use up all tries, so that what is logged on errors is covered too.
        for (var i = 0; i < 3; i++) sender.Return(message, null);
        for (var i = 0; i < 3; i++) remote.TimedUpdate(0);
        Logger.LoggingMessage -= sink;

        Assert.Contains($"[RPC:b]user.login {message.RequestId}", log);
        Assert.DoesNotContain(log, line => line.Contains("sesame"));
    }

    [Fact]
    public void Json_rpc_answers_with_a_result_or_an_error()
    {
        var add = new JsonRpcAsyncCall<int>(new(remote, "sum"), "/sum", "add");
        add.Call(result => heard.Add($"{result}"), error => heard.Add($"{error.Code} {error.Message}"), 1, 2);
        var message = Send();
        // With two dollar signs only double braces insert a value, so the single ones belong to
        // the JSON.
        Assert.Equal($$"""{"jsonrpc":"2.0","method":"add","params":[1,2],"id":{{message.RequestId}}}""", message.PostData);
        Assert.Equal("add", message.Headers["X-JSON-RPC"]);
        sender.Return(message, """{"jsonrpc":"2.0","result":3,"id":1}""");
        remote.TimedUpdate(0);

        add.Call(result => heard.Add($"{result}"), error => heard.Add($"{error.Code} {error.Message}"));
        // This answer holds both a result and an error: the error wins, and 4 is never heard.
        sender.Return(Send(), """{"jsonrpc":"2.0","result":4,"error":{"code":7,"message":"no"},"id":2}""");
        remote.TimedUpdate(0);
        Assert.Equal(["3", "7 no"], heard);
    }

    [Theory]
    [InlineData("""["1","2"]""", "first: 1, second: 2")]
    [InlineData("""["1"]""", "first: 1")]
    [InlineData(null, "first: no route, second: no route, lost")]
    public void Several_calls_travel_as_one(string? answer, string expected)
    {
        var together = new MultiAsyncCall("");
        foreach (var name in (string[])["first", "second"])
        {
            var part = new NamedCall(new(remote, "user"), name);
            part.OnComplete += result => heard.Add($"{name}: {result}");
            part.OnError += error => heard.Add($"{name}: {error.Message}");
            // Each part needs a message of its own for its id and body, but only the joint message
            // is queued.
            var prepared = remote.CreateMessage();
            part.PrepareMessage(prepared, []);
            together.AddCall(part, prepared);
        }
        var message = remote.CreateMessage();
        together.PrepareMessage(message);
        remote.QueueMessage(together, message);
        Send();
        // The body is an array of strings, each of them JSON text again, hence the two steps of
        // parsing.
        Assert.Equal(["first", "second"], JArray.Parse(message.PostData!).Select(body => (string)JObject.Parse((string)body!)["method"]!));

        for (var i = 0; i < 3; i++)
        {
            // A real answer is returned once, a failure in each round until the three tries are
            // used up.
            if (answer is null || i == 0) sender.Return(message, answer);
            remote.TimedUpdate(0);
        }
        Assert.Equal(expected, string.Join(", ", heard));
    }

    [Fact]
    public void A_single_call_in_a_body_of_several_is_marked_when_it_comes_again()
    {
        var prepared = remote.CreateMessage();
        // The parameter looks like a marker too, but has to stay as it is.
        call.PrepareMessage(prepared, ["msg_1"]);
        var together = new MultiAsyncCall("");
        together.AddCall(call, prepared);
        var message = remote.CreateMessage();
        together.PrepareMessage(message);
        remote.QueueMessage(together, message);
        sender.Return(Send(), null);
        // Taken before the update, because the repetition changes the text of the same message.
        var before = (string)JArray.Parse(message.PostData!)[0]!;
        remote.TimedUpdate(0);

        Assert.Equal(
            before.Replace($"[\"msg_{prepared.RequestId}\"", $"[\"r_msg_{prepared.RequestId}\""), (string)JArray.Parse(message.PostData!)[0]!);
        // Without this the comparison above would also pass if Replace had found nothing and the
        // body had not changed.
        Assert.Contains("r_msg_", message.PostData);
    }

    /// <summary>
    /// Values are plain text, as in a configuration file, and have to be converted by the reader;
    /// other paths give null.
    /// </summary>
    string? IConfig.GetValue(string path) => path switch
    {
        "remote/endpoint" => "http://127.0.0.1/json",
        "remote/credentials" => "ann:tür",
        "maxRetries" => "3",
        "timeout" => "20",
        "maxTimeout" => "30",
        "debug/debugsession" => "True",
        "debug/sessionid" => "debugger",
        _ => null,
    };

    /// <summary>
    /// Runs one update and gives the message sent last. It needs a queue that is free to send:
    /// otherwise the result is an earlier message, or the index fails if there is none. The update
    /// also delivers an answer that is waiting.
    /// </summary>
    private WebMessage Send()
    {
        remote.TimedUpdate(0);
        return sender.Sent[^1];
    }

    private static string[] Parameters(WebMessage message) => JObject.Parse(message.PostData!)["params"]!.ToObject<string[]>()!;

    private sealed class NamedCall : AsyncCall<string>
    {
        private readonly string method;

        public NamedCall(BaseService service, string method) : base(service, "")
        {
            this.method = method;
            // Subscribed once for the call as a whole, so Results also gets answers whose own
            // callbacks are already used up.
            OnComplete += Results.Add;
        }

        public List<string> Results { get; } = [];

        public override void PrepareMessage(WebMessage message, object?[] parameters)
        {
            message.CurrentPostData = new() { Source = Service.Name, Method = method, Params = parameters, Id = message.RequestId };
            message.BuildPostData();
        }

        /// <summary>
        /// The text is passed on without parsing, so a test can answer with any plain word.
        /// </summary>
        public override void HandleResult(WebMessage message, string? resultText) => FireResult(resultText!);
    }

    private sealed class Sender : IWebMessageSender
    {
        /// <summary>
        /// The two queues run in step: Return adds one entry to each and Receive takes one from
        /// each. Receive throws when they are empty, so HasNewMessages has to be asked first.
        /// </summary>
        private readonly Queue<WebMessage> back = [];
        private readonly Queue<string?> answers = [];

        public List<WebMessage> Sent { get; } = [];
        public List<int> Tries { get; } = [];
        public bool HasNewMessages => back.Count > 0;
        public int Timeout { get; set; }
        public int MaxTimeout { get; set; }
        public bool DebugSession { get; set; }
        public string? SessionId { get; set; }

        public void Return(WebMessage message, string? answer)
        {
            back.Enqueue(message);
            answers.Enqueue(answer);
        }

        public void Init() { }
        public void Reset() { }

        public void Send(WebMessage message)
        {
            Sent.Add(message);
            // Noted as a number at once, since the same message object is sent again and its count
            // goes on rising.
            Tries.Add(message.Tries);
        }

        public WebMessage Receive()
        {
            var message = back.Dequeue();
            message.Result = answers.Dequeue();
            // A null answer stands for a failed connection.
            message.Status = message.Result is null ? WebExceptionStatus.ConnectFailure : WebExceptionStatus.Success;
            message.Error = message.Result is null ? "no route" : null;
            return message;
        }
    }

    private sealed class Converter : IJsonConverter
    {
        /// <summary>
        /// Only post data is reshaped, with the marker made from its id put in front of the
        /// parameters; everything else is serialized as it is.
        /// </summary>
        public string SerializeObject(object? value) => JsonConvert.SerializeObject(value is not WebMessagePostData data ? value : new
        {
            source = data.Source,
            method = data.Method,
            @params = (object?[])[$"msg_{data.Id}", .. data.Params],
            id = data.Id,
            resend = data.Resend,
        });

        public void Write(object? value, StringBuilder text) => text.Append(SerializeObject(value));

        public T? DeserializeObject<T>(string text) => JsonConvert.DeserializeObject<T>(text);

        public void PopulateObject(object data, string value, bool replaceValues) => JsonConvert.PopulateObject(value, data);
    }
}
