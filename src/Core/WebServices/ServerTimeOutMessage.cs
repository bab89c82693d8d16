using Halvorn.Core.Messages;

namespace Halvorn.Core.WebServices;

/// <summary>The server can't be reached, or it can again. May come several times in a row.</summary>
public sealed class ServerTimeOutMessage(object sender, bool connectionEstablished) : MessageBase(sender)
{
    public bool ConnectionEstablished => connectionEstablished;
}
