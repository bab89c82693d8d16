using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Social.Friends.Points;

/// <summary>The base of the commands that fetch the friend points of one friendship from the server.</summary>
public abstract class FriendPointsCommand(MongoId inviteId, int amount) : AbstractCommand, IUnasked
{
    protected int Amount => amount;

    protected override void ExecuteCommand() { }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("invite_id", inviteId);
        data.Add("amount", amount);
    }
}
