using System.Text;

namespace Halvorn.Engine.Device;

/// <summary>One question to a web server and its answer. Ask in each frame whether it is done, or be called back.</summary>
public sealed class HttpCall(string address, HttpMethod? method = null, byte[]? body = null)
{
    private Action<HttpCall>? onDone;

    public string Address => address;
    public HttpMethod Method => method ?? (body is null ? HttpMethod.Get : HttpMethod.Post);
    public byte[]? Body => body;

    /// <summary>Sent along, by name. Cookies are the caller's own affair.</summary>
    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>After so many seconds in which nothing arrives it is given up; none waits for ever.</summary>
    public double? Patience { get; set; }

    /// <summary>A longer answer is given up. In bytes.</summary>
    public int? LongestAnswer { get; set; }

    /// <summary>Changes only between frames.</summary>
    public bool Done { get; private set; }

    /// <summary>How much of the answer has arrived, from 0 to 1, as far as the server has told its length.</summary>
    public float Progress { get; internal set; }

    /// <summary>Why there is no good answer: none at all, or one with a status of 400 and above.</summary>
    public string? Error { get; private set; }

    /// <summary>No answer has reached this machine.</summary>
    public bool Unreachable => Error is not null && Status == 0;

    public int Status { get; private set; }
    public byte[] Bytes { get; private set; } = [];
    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>The headers of the answer. Several of one name are joined with a comma.</summary>
    public IReadOnlyDictionary<string, string> AnswerHeaders { get; private set; } = new Dictionary<string, string>();

    internal CancellationTokenSource Cancellation { get; } = new();
    internal Task Underway { get; set; } = Task.CompletedTask;
    internal long Started { get; set; }

    /// <summary>The fields of a form in their order, as a browser sends them.</summary>
    public static HttpCall Form(string address, params IEnumerable<KeyValuePair<string, string>> fields)
    {
        using var content = new FormUrlEncodedContent(fields);
        using var stream = new MemoryStream();
        content.CopyTo(stream, null, default);
        return new HttpCall(address, HttpMethod.Post, stream.ToArray()) { Headers = { ["Content-Type"] = "application/x-www-form-urlencoded" } };
    }

    /// <summary>Called on the main thread, good answer or not.</summary>
    public HttpCall OnDone(Action<HttpCall> call)
    {
        if (Done) call(this);
        else onDone += call;
        return this;
    }

    /// <summary>Nobody is called back any more.</summary>
    public void Abort()
    {
        if (Done) return;
        onDone = null;
        Finish("Request aborted", 0, [], AnswerHeaders);
        Cancellation.Cancel();
    }

    internal void Finish(string? error, int status, byte[] bytes, IReadOnlyDictionary<string, string> headers)
    {
        if (Done) return;
        (Error, Status, Bytes, AnswerHeaders, Done) = (error, status, bytes, headers, true);
        if (error is null) Progress = 1;
        onDone?.Invoke(this);
    }
}
