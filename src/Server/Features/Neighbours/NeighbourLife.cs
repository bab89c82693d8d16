using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Friends;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Unlocking;
using Halvorn.Fennic.Server.Features.Users;

namespace Halvorn.Fennic.Server.Features.Neighbours;

/// <summary>
/// Lets the neighbours do what people do: they answer, come and help, write, and look for friends. Nothing is open to them that isn't to
/// other players. They live in the player's minutes, and what he has missed while he was away they catch up with, within reason.
/// </summary>
internal sealed class NeighbourLife(
    Neighbourhood neighbours, Townsfolk townsfolk, Acquaintances acquaintances, Invitations invitations, Correspondence correspondence, Helping helping,
    Unlocks unlocks, GameConstants constants, Tables tables, ServerOptions options) : IFeature
{
    /// <summary>However long he was away, he finds no more than they do in this time.</summary>
    private static readonly TimeSpan LongestAbsence = TimeSpan.FromDays(2);

    /// <summary>Who writes on and on gets no answer to each line.</summary>
    private const int MostAnswersInAnHour = 4;

    private const int FirstInvitations = 2;

    private readonly ILookup<string, Phrase> phrases = tables.Read<Phrase>("neighbour_letters").ToLookup(phrase => phrase.Occasion);

    public void PassBy(Player player)
    {
        if (!options.Neighbours || !unlocks.Open(player).Contains(UnlockableFeature.Friends.Key)) return;
        var before = player.Get<LastVisit>();
        var isFirst = before.Time == default;
        var away = isFirst || player.Now < before.Time ? TimeSpan.Zero : player.Now - before.Time;
        if (away > LongestAbsence) away = LongestAbsence;
        before.Time = player.Now;

        foreach (var relation in acquaintances.Of(player).Where(relation => townsfolk.IsMadeUp(relation.OtherThan(player).UserId)))
            Meet(player, Awaken(player, relation.OtherThan(player).UserId), relation, away);
        for (var i = 0; i < (isFirst ? FirstInvitations : Happens("neighbour_invite_hours", away) ? 1 : 0); i++) LookForFriend(player);
    }

    private void Meet(Player player, Player neighbour, Relation relation, TimeSpan away)
    {
        switch (relation.StateFor(neighbour))
        {
            case FriendState.FriendInvited when HasWaited(relation.Created):
                invitations.Accept(neighbour, relation);
                if (neighbours.Find(neighbour.Id) is { } self) Write(self.GreetingEn, self.GreetingDe);
                else Say("greeting");
                break;
            case FriendState.Accepted:
                Answer();
                var helps = !Helping.HasHelpedToday(neighbour, relation) && Happens("neighbour_help_hours", away);
                if (helps) helping.Help(neighbour, relation);
                if (Happens("neighbour_letter_hours", away)) Say(helps ? "help" : "chat");
                break;
        }

        void Answer()
        {
            if (!relation.Of(neighbour).Unread || player.Documents.Read<Conversation>(relation.Id).Letters is not [.., var last]
                || !HasWaited(last.Created)) return;
            var letters = correspondence.GetMessages(neighbour, relation.Id);
            if (letters.Count(letter => letter.Sender == neighbour.Id && letter.Created > player.Now.AddHours(-1)) < MostAnswersInAnHour)
                Say("answer");
        }

        void Say(string occasion)
        {
            var fitting = phrases[occasion].ToList();
            var phrase = fitting[options.Luck.Next(fitting.Count)];
            Write(phrase.TextEn, phrase.TextDe);
        }

        void Write(string english, string german) => correspondence.Write(
            neighbour, relation.Id, player.Read<Account>().Language.Equals("de", StringComparison.OrdinalIgnoreCase) ? german : english);

        bool HasWaited(DateTimeOffset since) => player.Now >= since.AddSeconds(constants["neighbour_answer_seconds"]);
    }

    /// <summary>Somebody who has come about as far asks for the player's friendship, unless he has company enough.</summary>
    private void LookForFriend(Player player)
    {
        var known = acquaintances.Of(player).Select(relation => relation.OtherThan(player).UserId).ToList();
        if (known.Count >= constants["neighbour_circle"]) return;
        var strangers = neighbours.ByLevel(player.Read<Experience>().Level).Except(known).Take((int)constants["neighbour_circle"]).ToList();
        if (strangers.Count == 0) return;
        var neighbour = Awaken(player, strangers[options.Luck.Next(strangers.Count)]);
        invitations.Invite(neighbour, neighbour.Other(player.Id));
    }

    /// <summary>He acts for himself now, and not for the player.</summary>
    private static Player Awaken(Player player, string neighbour) => new(player.Documents, neighbour, player.Now);

    /// <summary>Whether something that is done every so many hours was done in this time.</summary>
    private bool Happens(string hours, TimeSpan time) => options.Luck.NextDouble() < 1 - Math.Exp(-time.TotalHours / constants[hours]);

    private sealed record Phrase(string Occasion, string TextEn, string TextDe);

    /// <summary>When the neighbours were last in the player's world.</summary>
    [Document("NeighbourVisit")]
    internal sealed class LastVisit
    {
        public DateTimeOffset Time { get; set; }
    }
}
