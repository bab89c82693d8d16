/*
 * Collects one request from each registered requester, lets it try the disk, and asks the server
 * for what is missing. Load waits for the disk, then OnTemplates starts HandOut, with an empty
 * answer if nothing was missing. HandOut gives the sets out in the order of registration.
 */
using System.Collections;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Templates;

/// <summary>
/// Gathers the static data for all services: from the disk what has been kept, the rest from the server in one call. It takes as many sets
/// in a frame as the loading screen can do without moving.
/// </summary>
public sealed class TemplateManager(IMessageBus messageBus, TemplateService service, ICoroutineStarter routines)
    : InitializableService(messageBus), ITemplateManager
{
    /// <summary>In seconds.</summary>
    private const double LongestFrame = 0.05;

    private readonly OrderedDictionary<ITemplateRequester, bool> requesters = [];
    private readonly List<ITemplateRequest> requests = [];
    private Routine? working;

    public override int PriorityNum => -1;

    /// <summary>
    /// Registering twice keeps one entry at its first place. The entries outlast DeInitializeSelf,
    /// so a restart asks the same services again.
    /// </summary>
    public void RegisterTemplateProvider(ITemplateRequester requester) => requesters[requester] = true;

    protected override void InitializeSelf()
    {
        service.getTemplates.OnComplete += OnTemplates;
        requests.Clear();
        if (requesters.Count == 0) IsInitializedSelf = true;
        else working = routines.StartCoroutine(Load());
    }

    protected override void DeInitializeSelf()
    {
        service.getTemplates.OnComplete -= OnTemplates;
        routines.StopCoroutine(working);
    }

    private IEnumerator Load()
    {
        foreach (var requester in requesters.Keys)
        {
            var request = requester.GetRequest();
            request.TryLoadFromCache();
            requests.Add(request);
        }
        while (requests.Exists(static request => request.IsReading)) yield return null;
        var missing = requests.FindAll(static request => !request.LoadedFromCache);
        if (missing.Count > 0) service.GetTemplates(missing);
        else OnTemplates([]);
    }

    private void OnTemplates(TemplateRequestResult sets) => working = routines.StartCoroutine(HandOut(sets));

    private IEnumerator HandOut(TemplateRequestResult sets)
    {
        var sent = new Queue<JToken?>(sets);
        // The answer is matched by position alone. With A from the disk and B and C missing, the
        // first set goes to B, the second to C, and A gets null. Too few sets make Dequeue throw.
        var all = requests.ConvertAll(request => (Request: request, Set: request.LoadedFromCache ? null : sent.Dequeue()));
        // All reading starts before the first set is handed out, so later sets are read while
        // earlier ones are processed.
        foreach (var (request, set) in all)
            if (!request.LoadedFromCache) request.Read(set);
        var slice = new TimeSlice(World.Current.Clock, LongestFrame);
        foreach (var (request, set) in all)
        {
            while (request.IsReading || slice.IsOver)
            {
                yield return null;
                slice.Renew();
            }
            request.ProcessResult(set);
        }
        requests.Clear();
        IsInitializedSelf = true;
        Bus.Publish(new AllGamePrototypesReceivedMessage(this));
    }
}
