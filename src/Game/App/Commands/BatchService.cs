/*
 * Delivers command batches and keeps a stored copy of what the server has not yet confirmed, so
 * that a later run can send it. Redeliver comes first in a run and works through the leftovers one
 * by one; then Keep refreshes the batch being gathered, ExecuteBatch sends it and Confirm drops it
 * once answered. The message under way and the one being gathered are stored together, in that
 * order.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.WebServices;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Calls;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Safekeeping;
using Halvorn.Fennic.Rules.Safekeeping;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.App.Commands;

/// <inheritdoc cref="IBatchService"/>
public sealed class BatchService : BaseService, IBatchService
{
    private readonly UnsentMessages unsent = new();
    private readonly IMessageBus bus;
    private readonly LateCall late;
    private Queue<WebMessage> left = [];
    private Action? redelivered;
    private WebMessage? sent, next;

    public BatchService(IRemoteServices remoting, IMessageBus bus) : base(remoting, "commands")
    {
        this.bus = bus;
        executeBatch = new(this, "executeBatch");
        late = new(this);
        late.OnComplete += _ => OnDelivered();
    }

    public MvtJsonCall<ExecuteBatchResponse> executeBatch { get; }

    public void Keep(List<Dictionary<string, object?>> batchData, string batchId)
    {
        // It has its id from the beginning, so that the server knows it whichever run delivers it.
        next ??= RemoteServices.CreateMessage();
        // Refills the same message, so repeated calls replace its commands but not its id.
        executeBatch.Fill(next, batchData, batchId);
        unsent.Store(sent, next);
    }

    public void ExecuteBatch(List<Dictionary<string, object?>> batchData, string batchId)
    {
        Keep(batchData, batchId);
        (sent, next) = (next, null);
        // Fill leaves the text unbuilt, and the sender drops a message without any.
        sent!.BuildPostData();
        RemoteServices.QueueMessage(executeBatch, sent);
    }

    public void Confirm()
    {
        sent = null;
        unsent.Store(next);
    }

    public void Redeliver(Action done)
    {
        (sent, next, redelivered) = (null, null, done);
        var messages = unsent.Read();
        if (messages is null) GiveUp("The file is damaged.");
        // With nothing to deliver the queue is empty, and DeliverNext reports completion at once.
        left = new(messages ?? []);
        DeliverNext();
    }

    private void DeliverNext()
    {
        // Only peeked at: the message stays in the queue and in the store until it is answered.
        // Queued directly, it doesn't set off a batch of the present run.
        if (left.TryPeek(out var message)) RemoteServices.QueueMessage(late, message);
        else redelivered!();
    }

    private void OnDelivered()
    {
        left.Dequeue();
        unsent.Store(left);
        DeliverNext();
    }

    private void GiveUp(string reason)
    {
        Log.Warning($"What an earlier run had left can't be delivered: {reason}");
        unsent.SetAside();
        bus.Show(SetbackNotice.For(this, Setback.LastDeeds));
    }

    /// <summary>Nobody is left whom the results would concern: a refusal is an answer like any other.</summary>
    private sealed class LateCall(BatchService service) : MvtJsonCall<ExecuteBatchResponse>(service, "executeBatch")
    {
        protected override void FireError(WebError error)
        {
            // These errors end the run, and as OnDelivered isn't reached, the message stays stored
            // for another try.
            if (error.Code is 0 or ServerErrors.Maintenance) base.FireError(error);
            else
            {
                // Who has played on elsewhere or closed his account has been told that this session is over.
                if (error.Code == ServerErrors.Other) service.GiveUp($"{error.Message}");
                else Log.Warning($"The server has refused what an earlier run had left: {error.Message}");
                // An empty result counts as delivery, so OnDelivered removes the message and goes
                // on to the next.
                FireResult(new());
            }
        }
    }
}
