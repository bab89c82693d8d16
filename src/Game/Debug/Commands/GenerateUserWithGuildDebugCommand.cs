namespace Halvorn.Fennic.Debug.Commands;

/// <summary>Has the server make up another player who leads a guild.</summary>
public sealed class GenerateUserWithGuildDebugCommand(string login) : GenerateUserDebugCommand(login, asFriend: false)
{
    public override string CommandName => "generateUserWithGuildDebugCommand";
}
