using System.Net;
using System.Text.RegularExpressions;

namespace Halvorn.Core.WebServices;

/// <summary>One question to the server with its answer.</summary>
public sealed partial class WebMessage
{
    /// <summary>Before the number in the first parameter, by which the server knows the message.</summary>
    public const string IdPrefix = "msg_";

    /// <summary>The same for one that the server may have had before.</summary>
    public const string ResentIdPrefix = "r_msg_";

    private static int lastRequestId;

    private WebMessage() { }

    /// <summary>Unique in this process, counted from 1.</summary>
    public int RequestId { get; } = Interlocked.Increment(ref lastRequestId);

    public object?[]? OriginalParameters { get; set; }

    /// <summary>What <see cref="PostData"/> is made from.</summary>
    public WebMessagePostData? CurrentPostData { get; set; }

    /// <summary>The very text that is sent.</summary>
    public string? PostData { get; set; }

    public string? Url { get; set; }
    public string? ContentType { get; set; }
    public Dictionary<string, string> Headers { get; } = [];

    /// <summary>The number of the present attempt, from 1.</summary>
    public int Tries { get; set; }

    public WebExceptionStatus Status { get; set; }
    public string? Result { get; set; }
    public string? Error { get; set; }

    /// <summary>What the log may say of it. Bodies carry passwords and tokens, so they never stand there.</summary>
    public string LogName => CurrentPostData is { } data ? $"{data.Source}.{data.Method} {RequestId}" : $"{RequestId}";

    public static WebMessage CreateMessage() => new();

    public void BuildPostData() => PostData = RemoteServices.Converter.SerializeObject(CurrentPostData);

    /// <summary>Tells the server that it may know this message already, so that it does nothing twice.</summary>
    public void MarkAsResent() => PostData = MessageId.Replace(PostData ?? "", ResentIdPrefix, 1);

    public override string ToString() => $"Url: {Url}";

    /// <summary>
    /// The beginning of the id, which is the first of the parameters, with or without the mark. What players write comes later. In a
    /// body within a body the quotes are escaped.
    /// </summary>
    [GeneratedRegex($"""(?<=\[\\*")({ResentIdPrefix}|{IdPrefix})(?=\d+\\*")""")]
    private static partial Regex MessageId { get; }
}
