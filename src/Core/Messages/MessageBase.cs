namespace Halvorn.Core.Messages;

/// <summary>The base of every message. It never keeps its sender alive.</summary>
public abstract class MessageBase : IMessage
{
    private readonly WeakReference sender;

    protected MessageBase(object sender)
    {
        ArgumentNullException.ThrowIfNull(sender);
        this.sender = new(sender);
    }

    /// <summary>Null once the sender is gone.</summary>
    public object? Sender => sender.Target;
}
