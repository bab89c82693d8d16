/*
 * Keeps the loaded tips and a queue of requests to show them. Each ShowTipMessage joins the queue
 * and, like TipRead when a popup ends, starts a short wait unless one is running already. After
 * the wait, ShowNextTip opens a popup for the first request whose tip is known, or publishes
 * CloseLastTipMessage if none is left.
 */
using System.Collections;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Popups;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Guidance.Tips;

/// <inheritdoc cref="ITipManager"/>
public class TipManager : InitializableService, ITipManager, ITemplateRequester
{
    /// <summary>Seconds in which the tips that are asked for together arrive.</summary>
    private const double Gathering = 0.01;

    /// <summary>
    /// In the order of arrival. A request leaves the list before its popup opens, so the count
    /// tells how many wait behind it.
    /// </summary>
    private readonly List<ShowTipMessage> waiting = [];
    private List<VOTip> tips = [];
    /// <summary>
    /// Set while a wait is running, which keeps DelayShowing from starting a second one.
    /// </summary>
    private Routine? scheduled;

    public TipManager(IMessageBus messageBus) : base(messageBus) => messageBus.Subscribe<ShowTipMessage>(message =>
    {
        waiting.Add(message);
        DelayShowing();
    });

    public override int PriorityNum => 4;

    public virtual IReadOnlyList<ITip> GetTips() => tips;

    public virtual void TipRead(ITip tip) => DelayShowing();

    public virtual ITip? GetTip(string id) => tips.Find(tip => $"{tip.Id}" == id);

    public virtual ITemplateRequest GetRequest() => new TemplateRequest<JToken>((set, _) => OnGetTipsResponse(set), "user", "getTips");

    protected override void InitializeSelf() => IsInitializedSelf = true;

    protected override void DeInitializeSelf()
    {
        // Without the stop, a wait already begun would still end in ShowNextTip after the queue is
        // cleared.
        scheduled?.Stop();
        scheduled = null;
        waiting.Clear();
    }

    private void OnGetTipsResponse(JToken? set)
    {
        // The response is the bare set. Wrapping it in an object with a "tips" property lets the
        // converter on TipSet.Tips read it.
        tips = new JObject { ["tips"] = set }.Read<TipSet>()!.Tips;
        // The pattern catches null as well as empty steps. They must go before Initialize walks
        // through the steps, and because the list of tips reads Steps[0] unchecked. FindAll
        // returns a list of its own, so removing inside the loop is allowed.
        foreach (var empty in tips.FindAll(static tip => tip.Steps is not [_, ..]))
        {
            Log.Warning($"The tip \"{empty.Id}\" has no page.");
            tips.Remove(empty);
        }
        foreach (var tip in tips) tip.Initialize();
    }

    private void DelayShowing()
    {
        if (waiting.Count > 0) scheduled ??= ServiceLocator.GetService<ICoroutineStarter>().StartCoroutine(ShowSoon());
    }

    private IEnumerator ShowSoon()
    {
        yield return Wait.RealSeconds(Gathering);
        // Cleared before showing, so that whatever asks for a tip from now on can start a new
        // wait.
        scheduled = null;
        ShowNextTip();
    }

    private void ShowNextTip()
    {
        foreach (var unknown in waiting.FindAll(message => GetTip(message.TipId) is null))
        {
            Log.Missing($"There is no tip \"{unknown.TipId}\".");
            waiting.Remove(unknown);
        }
        if (waiting is not [var next, ..])
        {
            // Who has made room for a tip that never comes must hear of the end all the same.
            Bus.Publish(new CloseLastTipMessage(this));
            return;
        }
        waiting.RemoveAt(0);
        // Counted after the removal and fixed for this popup. With A and B waiting, A opens with
        // last false and loses StackPopup; B opens with last true, keeps its flags, and its
        // closing publishes the message.
        var last = waiting.Count == 0;
        Bus.Show(new ShowPopupMessage(this, typeof(TipNotification), null, new TipNotificationData
        {
            Tip = GetTip(next.TipId)!,
            AdditionalFlags = last ? next.AdditionalPopupFlags : next.AdditionalPopupFlags & ~PopupFlag.StackPopup,
            OnClose = popup =>
            {
                if (last) Bus.Publish(new CloseLastTipMessage(this));
                next.OnClose?.Invoke(popup);
            },
        }));
    }

    private sealed class TipSet
    {
        [JsonConverter(typeof(ForgivingListConverter<VOTip>))]
        public List<VOTip> Tips { get; set; } = [];
    }
}
