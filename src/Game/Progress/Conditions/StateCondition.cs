using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>Holds as long as something is so, and looks again with each message of one type.</summary>
public abstract class StateCondition<TMessage> : VOCondition where TMessage : class, IMessage
{
    protected abstract bool IsSo { get; }

    public override string GetTaskText() => "";

    protected override void Init() => RefreshOn<TMessage>();

    protected override long CalcProgress() => IsSo ? 1 : 0;
}
