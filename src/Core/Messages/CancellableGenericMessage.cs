namespace Halvorn.Core.Messages;

/// <summary>A message about something that whoever hears of it may still stop.</summary>
public class CancellableGenericMessage<TContent>(object sender, TContent content, Action cancelAction) : MessageBase(sender)
{
    public Action Cancel { get; protected set; } = cancelAction ?? throw new ArgumentNullException(nameof(cancelAction));
    public TContent Content { get; protected set; } = content;
}
