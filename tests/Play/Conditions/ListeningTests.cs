/*
 * Checks that task conditions move with the messages, statistics and friends that concern them and
 * stand still for the rest. Each row of the table holds a condition written as text, steps to run
 * later and the progress expected after each step; Follow watches the condition, runs the steps
 * and joins the readings into one string to compare. The local functions only build steps, which
 * act when Follow invokes them. The rows share one game and run from top to bottom, so the friends
 * one row adds show in the numbers of the next.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Windows;
using static Halvorn.Fennic.Input.Placing.NotPlacableReason;
using static Halvorn.Fennic.Rules.Friends.FriendState;
using static Halvorn.Tests.Play.Conditions.ConditionHands;

namespace Halvorn.Tests.Play.Conditions;

public sealed class ListeningTests : PlayTest
{
    /// <summary>
    /// EventActiveCondition for event a shows the reading: 1 1 0 1 0 means that a begins, the end
    /// of b changes nothing, the end of a clears it, a begins again, and the beginning of b
    /// displaces it.
    /// </summary>
    [Fact]
    public void Conditions_follow_what_concerns_them_and_nothing_else()
    {
        game.NeedNotAgree("the deeds are only counted", about: "statistics");
        // Five healings lie before the condition is watched, yet its row expects 0 1: only deeds
        // from then on count.
        game.Start(player => player.Statistic("animal_fully_healed_animal_deer", 5));
        var friends = game.Service<IFriendsManager>();
        Action profile = Tell(new WindowClosedMessage(this, typeof(ProfileWindow)));
        Action info = Tell(new WindowClosedMessage(this, typeof(InfoWindow)));
        (string Condition, Action[] Steps, string Progress)[] table =
        [
            ("WindowClosedCondition window_type=InfoWindow", [profile, info, info], "0 1 2"),
            ("ProfilePictureChangedCondition", [info, profile], "0 1"),
            ("NeedPinClickedCondition need_type=food", [Pin(NeedType.Play), Pin(NeedType.Food)], "0 1"),
            ("NotPlacableReasonShownCondition reason=NoEnclosureGrass",
                [Shown(NoEnclosure), Shown(NoEnclosureGrass, NoEnclosureGrass)], "0 1"),
            ("EventActiveCondition event_id=a", [Begin("a"), End("b"), End("a"), Begin("a"), Begin("b")], "1 1 0 1 0"),
            ("EventFinishedCondition event_id=a", [End("a"), End("b")], "1 0"),
            ("EventRemovedCondition event_id=unheard_of", [Tell(new EventsChangedMessage(game.Service<IEventManager>()))], "0"),
            ("AnimalHealedCondition animal_id=animal_deer",
                [Count(Tallies.PatientCured("animal_lynx")), Count(Tallies.PatientCured("animal_deer"))], "0 1"),
            ("AnimalNeedFulfilledCondition animal_id=animal_lynx",
                [Count(Tallies.NeedFulfilled("animal_lynx", "Care", 2)), Count(Tallies.NeedFulfilled("animal_lynx", "Play", 2))], "2 4"),
            ("AnimalVarietyBredCondition",
                [Count(Tallies.Bred("animal_deer", "park_main", 2)), Count(Tallies.Bred("animal_deer", "park_main", 1))], "1 1"),
            ("FriendsInListCondition", [Meet(Accepted, Invite), Meet(Accepted, Accepted)], "0 1"),
            ("FriendsInvitedCondition", [Meet(Invite, Accepted), Meet(Accepted, Invite)], "2 3"),
        ];
        ContentTests.AssertNo(
            from row in table
            let seen = Follow(row.Condition, row.Steps)
            where seen != row.Progress
            select $"{row.Condition}: {seen}, expected {row.Progress}");

        var litter = (ITaskCondition)Watch("WasteCollectedCondition");
        // Reading ShowFadingText changes it: the first read gives true and the second, straight
        // after, false. Once seven seconds have passed it is true again.
        Assert.Equal((true, false), (litter.ShowFadingText, litter.ShowFadingText));
        game.Run(7);
        Assert.True(litter.ShowFadingText);

        Action Tell<T>(T message) where T : class, IMessage => () => game.Service<IMessageBus>().Publish(message);
        Action Pin(NeedType need) => Tell(new NeedPinClickedMessage(this, need));
        Action Shown(params NotPlacableReason[] reasons) => Tell(new NotPlacableReasonsShownMessage(this, reasons));
        Action Begin(string id) => Tell(new EventActivatedMessage(this, id));
        Action End(string id) => Tell(new EventFinishedMessage(this, id));
        Action Count(Tally[] deed) => () => game.Service<IStatistics>().Raise(deed);
        // The friends added stay for later rows. FriendsInvitedCondition thus begins with two
        // whose own state is Accepted, reads 2 after one with Invite and 3 after a third Accepted.
        Action Meet(FriendState own, FriendState other) => () =>
        {
            ((List<IFriend>)friends.Friends).Add(new VOFriend
            {
                Id = "b", Relation = new() { Friends = [new() { UserId = "a", State = own }, new() { UserId = "b", State = other }] },
            });
            friends.OpenFriendsTab();
        };
    }

    private static string Follow(string written, Action[] steps)
    {
        var condition = Watch(written);
        var seen = string.Join(' ', steps.Select(step =>
        {
            step();
            return condition.Progress;
        }));
        // string.Join has already pulled each step through the lazy Select, so the condition is
        // let go only after its last reading.
        condition.DeRegister();
        return seen;
    }
}
