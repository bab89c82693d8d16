using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Core.WebServices;
using Halvorn.Fennic.App.Cache;
using Halvorn.Fennic.Ui.Loading;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Templates;

/// <summary>Asks for a set and reads it as a <typeparamref name="T"/>.</summary>
public sealed class TemplateRequest<T>(SetTemplate<T> handler, string service, string method) : ITemplateRequest where T : class
{
    private T? cached;

    public string Service => service;
    public string Method => method;
    public bool LoadedFromCache => cached is not null;

    private static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();

    public void TryLoadFromCache()
    {
        Bus.Publish(new UpdateLoadingScreenMessage(method, this));
        if (DBCache.Instance is { CacheEnabled: true } cache && DBCacheConfig.IsCached(method))
            cache.CacheHandler.UseCache<T>((set, _) => cached = set, method);
    }

    public void ProcessResult(JToken? result)
    {
        handler(cached ?? RemoteServices.Converter.DeserializeObject<T>(result?.ToString(Formatting.None) ?? "null")!, LoadedFromCache);
        // It is kept as the server has sent it, so that each start reads the same.
        if (result is not null) DBCache.Instance?.Insert(method, result);
        Bus.Publish(new UpdateLoadingScreenMessage(method, this, finished: true));
    }
}
