using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>Counts the messages of one type that come while it is registered.</summary>
public abstract class MessageCountCondition<TMessage> : VOCondition where TMessage : class, IMessage
{
    public override string GetTaskText() => "";

    protected virtual bool Counts(TMessage message) => true;

    protected override void Init() => ListenTo<TMessage>(message =>
    {
        if (Counts(message)) AddProgress(1);
    });

    protected override long CalcProgress() => 0;
}
