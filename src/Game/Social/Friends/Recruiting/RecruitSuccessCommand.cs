using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Users;

namespace Halvorn.Fennic.Social.Friends.Recruiting;

/// <summary>Tells the server through whom a new player has come.</summary>
public sealed class RecruitSuccessCommand : AbstractCommand
{
    private readonly string recruiterID;
    private MongoId? userID;

    public RecruitSuccessCommand(string recruiterID) => (this.recruiterID, BatchCategory) = (recruiterID, BatchType.Instant);

    public override string CommandName => "recruitSuccess";

    protected override void ExecuteCommand() => userID = ServiceLocator.GetService<IUserManager>().User.Id;

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("user_id", userID);
        data.Add("recruiter_id", recruiterID);
    }
}
