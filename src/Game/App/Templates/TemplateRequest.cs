/*
 * Runs one set through its stages: TryLoadFromCache or Read starts a task, and ProcessResult
 * passes its outcome to the handler. The caller must wait until IsReading is false before it calls
 * ProcessResult.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Cache;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Ui.Loading;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Templates;

/// <summary>Asks for a set and reads it as a <typeparamref name="T"/>, beside the frames.</summary>
public sealed class TemplateRequest<T>(SetTemplate<T> handler, string service, string method) : ITemplateRequest where T : class
{
    /// <summary>
    /// Starts out completed, so a request that skips the disk doesn't count as reading.
    /// </summary>
    private Task<T?> reading = Task.FromResult<T?>(null);

    public string Service => service;
    public string Method => method;
    public bool LoadedFromCache { get; private set; }
    public bool IsReading => !reading.IsCompleted;

    private static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();

    public void TryLoadFromCache()
    {
        Bus.Publish(new UpdateLoadingScreenMessage(method, this));
        if (DBCache.Instance is not { CacheValid: true } cache || !DBCacheConfig.IsCached(method)) return;
        reading = Chores.Run(() =>
        {
            var set = cache.CacheHandler.Fetch<T>(method, "");
            // Set on the other thread before the task completes, so it is final only once
            // IsReading is false.
            LoadedFromCache = set is not null;
            return set;
        });
    }

    public void Read(JToken? result) => reading = Chores.Run(() => result is null ? default : result.Read<T>());

    public void ProcessResult(JToken? result)
    {
        // Would block the frame if the task still ran. A failed read throws its own exception
        // here, before anything is stored.
        handler(reading.GetAwaiter().GetResult()!, LoadedFromCache);
        // It is kept as the server has sent it, so that each start reads the same.
        if (result is not null) DBCache.Instance?.Insert(method, result);
        Bus.Publish(new UpdateLoadingScreenMessage(method, this, finished: true));
    }
}
