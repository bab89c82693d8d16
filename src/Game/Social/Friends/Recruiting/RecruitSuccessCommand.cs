/*
 * Reports the recruiter's id together with the player's own, and runs a callback when the server
 * confirms. ExecuteCommand notes the player's id, AddTransferData sends both, and ActionDone
 * evaluates the answer.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Users;

namespace Halvorn.Fennic.Social.Friends.Recruiting;

/// <summary>Tells the server through whom a new player has come.</summary>
public sealed class RecruitSuccessCommand : AbstractCommand, IUnasked
{
    private readonly string recruiterID;
    private readonly Action? onRecruited;
    private MongoId? userID;

    /// <param name="recruiterID">As the link says.</param>
    /// <param name="onRecruited">Called if the server knows him.</param>
    public RecruitSuccessCommand(string recruiterID, Action? onRecruited = null) =>
        (this.recruiterID, this.onRecruited, BatchCategory) = (recruiterID, onRecruited, BatchType.Instant);

    public override string CommandName => "recruitSuccess";

    public override void ActionDone(ExecutionBatchResult result)
    {
        // A missing result or field becomes null and counts as no, so the callback runs on an
        // explicit true.
        if ((bool?)result.Data?["recruited"] == true) onRecruited?.Invoke();
    }

    /// <summary>
    /// The id is read on execution rather than in the constructor, so it is that of the user
    /// present then.
    /// </summary>
    protected override void ExecuteCommand() => userID = ServiceLocator.GetService<IUserManager>().User.Id;

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("user_id", userID);
        data.Add("recruiter_id", recruiterID);
    }
}
