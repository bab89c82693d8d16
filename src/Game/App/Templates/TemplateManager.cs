using System.Collections;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Engine.Timing;

namespace Halvorn.Fennic.App.Templates;

/// <summary>
/// Gathers the static data for all services: from the disk what has been kept, the rest from the server in one call. It takes one set a
/// frame, so that the loading screen goes on.
/// </summary>
public sealed class TemplateManager(IMessageBus messageBus, TemplateService service, ICoroutineStarter routines)
    : InitializableService(messageBus), ITemplateManager
{
    private readonly OrderedDictionary<ITemplateRequester, bool> requesters = [];
    private readonly List<ITemplateRequest> requests = [];
    private Routine? working;

    public override int PriorityNum => -1;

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
            yield return Wait.EndOfFrame;
        }
        var missing = requests.FindAll(static request => !request.LoadedFromCache);
        if (missing.Count > 0) service.GetTemplates(missing);
        else OnTemplates([]);
    }

    private void OnTemplates(TemplateRequestResult sets) => working = routines.StartCoroutine(HandOut(sets));

    private IEnumerator HandOut(TemplateRequestResult sets)
    {
        var next = 0;
        foreach (var request in requests)
        {
            if (request.LoadedFromCache) request.ProcessResult(null);
            else
            {
                request.ProcessResult(sets[next]);
                sets[next++] = null;
            }
            yield return Wait.EndOfFrame;
        }
        IsInitializedSelf = true;
        Bus.Publish(new AllGamePrototypesReceivedMessage(this));
    }
}
