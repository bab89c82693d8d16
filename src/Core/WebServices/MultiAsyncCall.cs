/*
 * Bundles the calls collected by AddCall into one post body, a JSON array with an element for each
 * call, so PrepareMessage must run after the last AddCall. The answer is an array of strings that
 * go back to the calls by position; an error or a timeout goes to each call. A lone call also gets
 * an id, from a counter that all instances share.
 */
using System.Globalization;
using Halvorn.Core.Logging;

namespace Halvorn.Core.WebServices;

/// <summary>Several prepared calls that go to the server as one message.</summary>
public sealed class MultiAsyncCall(string url) : IAsyncCall
{
    private const int HighestFirstId = int.MaxValue - 10000;

    private static uint lastCallId;

    private readonly List<(IAsyncCall Call, WebMessage Message)> entries = [];

    public void AddCall(IAsyncCall call, WebMessage message) => entries.Add((call, message));

    public void PrepareMessage(WebMessage message)
    {
        message.ContentType = "application/x-www-form-urlencoded; charset=utf-8";
        message.Url = url;
        if (entries is [var (_, single)]) PrepareSingle(message, single);
        else
        {
            foreach (var (_, part) in entries) Logger.Log($"[RPC:b]{part.LogName}");
            message.PostData = RemoteServices.Converter.SerializeObject(entries.ConvertAll(static entry => entry.Message.PostData));
            Logger.Log(
                $"[Resend:b]Resend logic cannot be used for this message because it contains multiple calls: {message.LogName}",
                LogLevel.Warning);
        }
    }

    public void HandleResult(WebMessage message, string? resultText)
    {
        try
        {
            var results = RemoteServices.Converter.DeserializeObject<string[]>(resultText ?? "") ?? [];
            // Position alone ties a result to its call. One result too many throws, after the
            // calls before it have had their answers.
            for (var i = 0; i < results.Length; i++) entries[i].Call.HandleResult(message, results[i]);
        }
        catch (Exception error) when (error is not NullReferenceException)
        {
            Logger.Log($"{error.GetType().Name}: {error.Message}\r\n{error.StackTrace}", LogLevel.Error);
            throw;
        }
    }

    public void HandleError(string? errorText) => entries.ForEach(entry => entry.Call.HandleError(errorText));

    public void HandleTimeout(string? errorText) => entries.ForEach(entry => entry.Call.HandleTimeout(errorText));

    /// <summary>A message of one call gets an id, by which the server knows it when it is sent again.</summary>
    private static void PrepareSingle(WebMessage message, WebMessage single)
    {
        var id = WebMessage.IdPrefix + NextCallId().ToString(CultureInfo.InvariantCulture);
        message.OriginalParameters = single.OriginalParameters;
        message.CurrentPostData = single.CurrentPostData;
        // Built from the original parameters, so preparing again replaces the id instead of adding
        // a second: 7 and 8 become id, 7, 8.
        message.CurrentPostData!.Params = [id, .. single.OriginalParameters ?? []];
        message.BuildPostData();
        // An array of one keeps the shape that several calls have.
        message.PostData = RemoteServices.Converter.SerializeObject(new[] { message.PostData });
    }

    private static uint NextCallId()
    {
        // Zero means not started, and the maximum starts anew before the increment could wrap to
        // 0. Next excludes its upper bound, so the first id lies between 2 and 2147473647.
        if (lastCallId is 0 or uint.MaxValue) lastCallId = (uint)Random.Shared.Next(1, HighestFirstId);
        return ++lastCallId;
    }
}
