/*
 * Sends a wanted name to the server and applies it once the answer says it is the player's.
 * ActionDone updates the user before it publishes UserNameChangedMessage, so listeners already
 * find the new name.
 */
using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.App.Users;

/// <summary>Asks for another name. Nothing changes before the server has agreed.</summary>
public sealed class SetLoginPasswordCommand : AbstractCommand
{
    private readonly string name;
    private readonly IUser user;

    public SetLoginPasswordCommand(string name, IUser user) => (this.name, this.user, BatchCategory) = (name, user, BatchType.Instant);

    public override string CommandName => "setLoginPassword";

    public override void ActionDone(ExecutionBatchResult result)
    {
        var data = result.Data!;
        var response = new ChangeUserNameResponse(name, (bool)data["success"]!, (string?)data["state"]);
        // Also true for a refusal with the state "same_name": Success is false, yet the name and
        // both settings are set. "user_exists" changes nothing.
        if (response.IsHis)
        {
            user.Username = name;
            (user.Settings.AllowFriendRequests, user.Settings.UsernameValidated) = (true, true);
        }
        Bus.Publish(new UserNameChangedMessage(this, response));
    }

    protected override void ExecuteCommand() { }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("login", name);
        data.Add("password", "");
    }
}
