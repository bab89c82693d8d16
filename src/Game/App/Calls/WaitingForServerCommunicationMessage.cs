using Halvorn.Core.Messages;

namespace Halvorn.Fennic.App.Calls;

/// <summary>The server takes long to answer, or it has answered.</summary>
public sealed class WaitingForServerCommunicationMessage(object sender, bool waiting) : MessageBase(sender)
{
    public bool Waiting => waiting;
}
