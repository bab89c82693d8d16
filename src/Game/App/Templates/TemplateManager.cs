using System.Collections;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Engine.Timing;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Templates;

/// <summary>Fetches all sets in one call and hands them out one a frame, so that the loading screen goes on.</summary>
public sealed class TemplateManager(IMessageBus messageBus, TemplateService service, ICoroutineStarter routines)
    : InitializableService(messageBus), ITemplateManager
{
    private readonly OrderedDictionary<ITemplateRequester, bool> requesters = [];
    private List<ITemplateRequest> requests = [];

    public override int PriorityNum => -1;

    public void RegisterTemplateProvider(ITemplateRequester requester) => requesters[requester] = true;

    protected override void InitializeSelf()
    {
        service.getTemplates.OnComplete += OnTemplates;
        requests = [.. requesters.Keys.Select(static requester => requester.GetRequest())];
        if (requests.Count == 0) IsInitializedSelf = true;
        else service.GetTemplates(requests);
    }

    protected override void DeInitializeSelf() => service.getTemplates.OnComplete -= OnTemplates;

    private void OnTemplates(List<JToken?> sets) => routines.StartCoroutine(HandOut(sets));

    private IEnumerator HandOut(List<JToken?> sets)
    {
        for (var i = 0; i < requests.Count; i++)
        {
            requests[i].ProcessResult(sets[i]);
            sets[i] = null;
            yield return Wait.EndOfFrame;
        }
        IsInitializedSelf = true;
        Bus.Publish(new AllGamePrototypesReceivedMessage(this));
    }
}
