using Halvorn.Core.Service;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Social.Friends;

namespace Halvorn.Fennic.Progress.Conditions.Accounts;

/// <summary>The player has come to the game in one particular way.</summary>
public class ReferrerCondition : StateCondition<RecruitMessage>
{
    public string? UserRef { get; set; }

    protected override bool IsSo => ServiceLocator.GetService<IUserManager>().User.Referrer == UserRef;
}
