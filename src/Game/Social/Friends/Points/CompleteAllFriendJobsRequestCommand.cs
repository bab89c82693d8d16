using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Fennic.Social.Friends.Points;

/// <summary>Helps all friends at once, without going there.</summary>
public sealed class CompleteAllFriendJobsRequestCommand : BasePaymentRequest
{
    private readonly IReadOnlyList<IFriend> friends;

    /// <param name="friends">Those who are no friends yet, or had help today, are passed over.</param>
    public CompleteAllFriendJobsRequestCommand(IEnumerable<IFriend> friends) : this([.. friends.Where(NeedsHelp)]) { }

    private CompleteAllFriendJobsRequestCommand(List<IFriend> friends) : base(() => CalcPrice(friends.Count))
    {
        this.friends = friends;
        BatchCategory = BatchType.Instant;
    }

    public override string CommandName => "completeAllFriendJobs";

    public static bool NeedsHelp(IFriend friend) => friend.State == FriendState.Accepted && !friend.Relation.HelpedFriend(friend.Id);

    /// <summary>With what the premium account and events take off.</summary>
    public static IBasePrice CalcPrice(int friendsToHelp)
    {
        var (each, modifiers) = (ServiceLocator.GetService<IPaymentManager>().GetBuyOption(Friendship.HelpAllPrice), ModifierProvider.Current);
        var all = modifiers.Lowered(Perk.HelpAllFriendsPrice, (int)each.Amount * friendsToHelp);
        return new VOPrice(all, each.Currency).Less(modifiers.HelpAllFriends);
    }

    /// <summary>Somebody may have left the list since the player was asked.</summary>
    protected override bool IsStillPossible => friends.All(static friend =>
        ServiceLocator.GetService<IFriendsManager>().Friends.Any(known => known.InviteId == friend.InviteId && NeedsHelp(known)));

    protected override string WordsIfTooLate => "help_too_late";

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        HelpReward.Take(friends);
    }

    /// <summary>The server may know of friends by now of whom the game hasn't heard yet.</summary>
    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("invite_ids", friends.Select(static friend => friend.InviteId));
    }
}
