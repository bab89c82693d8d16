/*
 * Charges the given price for the rest of a friend's jobs, marks them as paid on the subject and
 * takes the help reward for a list of just this friend. The subject is shared with the visit, so
 * its state can change between construction and payment.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Social.Friends.Visits;

namespace Halvorn.Fennic.Social.Friends.Points;

/// <summary>The player pays for what is left to do in a friend's park, and has helped him all the same.</summary>
public sealed class CompleteFriendJobsRequest : BasePaymentRequest
{
    private readonly IFriendsUiSubject subject;

    public CompleteFriendJobsRequest(IFriendsUiSubject subject, IBasePrice price) : base(price)
    {
        this.subject = subject;
        BatchCategory = BatchType.Instant;
    }

    public override string CommandName => "completeFriendJobs";

    /// <summary>
    /// Read anew each time it is asked, so help that has stopped counting in the meantime is
    /// noticed.
    /// </summary>
    protected override bool IsStillPossible => subject.HelpCounts;

    protected override string WordsIfTooLate => "help_too_late";

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        subject.PayedJobsDone = true;
        HelpReward.Take([subject.Friend]);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("friend_id", subject.Friend.Id);
        // Sends 1 however many jobs were left.
        data.Add("jobs_done", 1);
    }
}
