using Halvorn.Core.Messages;

namespace Halvorn.Fennic.App.Login;

/// <summary>The server has said whether this version may play.</summary>
public sealed class GameVersionValidatedMessage(object sender, ValidateVersionResponse response) : MessageBase(sender)
{
    public ValidateVersionResponse Response => response;
}
