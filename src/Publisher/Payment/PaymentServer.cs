/*
 * Turns each question into an HttpCall, sends it through the current world's Http system and
 * returns an awaitable for the parsed answer. The public methods differ in path, body and answer
 * type; Call builds the request and Ask sends it. Read then judges the answer: a transport error,
 * a status other than 200 or unreadable JSON makes the awaitable fail with an IOException.
 */
using System.Text;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Marvet.Await;
using Newtonsoft.Json;

namespace Marvet.Payment;

/// <summary>Speaks with the payment server. What isn't answered soundly within some seconds fails.</summary>
/// <param name="mainUrl">Its address, which those of the calls continue.</param>
public sealed class PaymentServer(string mainUrl)
{
    private const double Patience = 10;
    private const int LongestAnswer = 1 << 20, Good = 200;

    /// <summary>Another one than last time says that there are other packages.</summary>
    public IAwaitable<string> GetCacheHash() => Ask<Meta>(Call("meta")).Select(static meta => meta.CacheHash);

    /// <param name="list">"events", "packages" or "special-packages".</param>
    public IAwaitable<List<T>> GetList<T>(string list, string platform) =>
        Ask<List<T>>(Call($"{list}?platform={Uri.EscapeDataString(platform)}"));

    /// <summary>May be repeated: a transaction is booked once.</summary>
    public IAwaitable<DirectPayResponse> DirectPay(string paymentId, string package, string transactionId, string receipt) =>
        Ask<DirectPayResponse>(Call(
            "direct-pay", new { payment_id = paymentId, package, transaction_id = transactionId, receipt }));

    /// <summary>
    /// A code refused in a readable 200 answer arrives as a result with Result false, not as a
    /// failure.
    /// </summary>
    public IAwaitable<BonusCodeResponse> SendCode(string paymentId, string code) =>
        Ask<BonusCodeResponse>(Call("code", new { payment_id = paymentId, code }));

    /// <summary>
    /// Slashes at the end of the main address are dropped, so it may be given with or without one.
    /// </summary>
    private HttpCall Call(string path, object? question = null) => new(
        $"{mainUrl.TrimEnd('/')}/{path}", body: question is null ? null : Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(question)))
    {
        Headers = { ["Content-Type"] = "application/json" }, Patience = Patience, LongestAnswer = LongestAnswer,
    };

    private static BasicAwaitable<T> Ask<T>(HttpCall call) where T : class
    {
        var answer = new BasicAwaitable<T>();
        World.Current.System<Http>().Send(call).OnDone(done =>
        {
            if (Read<T>(done, out var problem) is { } result) answer.SetResult(result);
            else answer.SetFailed(new IOException($"The payment server gives no answer: {problem}"));
        });
        return answer;
    }

    /// <summary>
    /// Null means failure, and only then does the problem text count. A body of plain JSON null
    /// also gives null, so it is reported as unreadable.
    /// </summary>
    private static T? Read<T>(HttpCall call, out string problem) where T : class
    {
        problem = call.Error ?? $"HTTP {call.Status}";
        if (call.Error is not null || call.Status != Good) return null;
        problem = "It can't be read.";
        try { return JsonConvert.DeserializeObject<T>(call.Text); }
        catch (JsonException) { return null; }
    }

    /// <summary>
    /// Required.Always rejects an answer whose hash is missing or null, so GetCacheHash fails
    /// instead of yielding null.
    /// </summary>
    private sealed record Meta([property: JsonProperty("cache_hash", Required = Required.Always)] string CacheHash);
}
