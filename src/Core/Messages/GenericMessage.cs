namespace Halvorn.Core.Messages;

/// <summary>A message that says one thing.</summary>
public class GenericMessage<TContent>(object sender, TContent content) : MessageBase(sender)
{
    public TContent Content { get; protected set; } = content;
}
