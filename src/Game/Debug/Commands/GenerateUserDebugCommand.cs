namespace Halvorn.Fennic.Debug.Commands;

/// <summary>Has the server make up another player.</summary>
/// <param name="asFriend">The two are friends at once.</param>
public class GenerateUserDebugCommand(string login, bool asFriend) : AbstractDebugCommandHandler
{
    public override string CommandName => "generateUserDebugCommand";

    public override void ExecuteCommand() { }

    public override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("login", login);
        data.Add("as_friend", asFriend);
    }
}
