namespace Halvorn.Core.Messages;

/// <summary>Something that has happened, for all who want to know.</summary>
public interface IMessage
{
    object? Sender { get; }
}
