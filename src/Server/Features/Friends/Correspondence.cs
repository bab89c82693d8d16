/*
 * Keeps the letters of two players in one Conversation under their relation's id, so both sides
 * read and write the same one. Write checks relation, text, repetition and pace in that order,
 * then adds the letter and marks the other side unread; GetMessages clears the reader's own mark.
 * What Write turns down it answers with a result code, not a Refusal.
 */
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Server.Features.Support;

namespace Halvorn.Fennic.Server.Features.Friends;

/// <summary>Carries messages between friends. Nobody else reads them.</summary>
internal sealed class Correspondence : IFeature
{
    private const int MostInAMinute = 5;

    private readonly Acquaintances acquaintances;

    public Correspondence(Acquaintances acquaintances, Reports reports)
    {
        this.acquaintances = acquaintances;
        // Lets a reported letter be looked up by its id, but only among the player's own
        // relations.
        reports.Add("user_message", (player, id) => acquaintances.Of(player)
            .SelectMany(relation => player.Documents.Read<Conversation>(relation.Id).Letters).FirstOrDefault(letter => letter.Id == id));
    }

    /// <returns>A <see cref="CreateMessageResult"/> as a number.</returns>
    [Call("friends")]
    public int SendMessage(Player player, string inviteId, string content) => (int)Write(player, inviteId, content);

    /// <summary>The player has read them now.</summary>
    [Call("friends")]
    public IReadOnlyList<Conversation.Letter> GetMessages(Player player, string inviteId)
    {
        if (acquaintances.Find(player, inviteId) is not { } relation) return [];
        relation.Of(player).Unread = false;
        return player.Documents.Read<Conversation>(relation.Id).Letters;
    }

    public CreateMessageResult Write(Player player, string relationId, string content)
    {
        // Reading needs only a relation, writing an accepted one.
        if (acquaintances.Find(player, relationId) is not { } relation || relation.StateFor(player) != FriendState.Accepted)
            return CreateMessageResult.ERROR_UNKNOWN_RECIPIENT;
        var text = PlainText.Of(content, Friendship.LongestMessage, lines: true);
        if (text == "") return CreateMessageResult.ERROR_IGNORE;
        var conversation = player.Documents.Get<Conversation>(relation.Id);
        // Only the newest letter is compared, so the same text passes once something else was
        // written in between.
        if (conversation.Letters is [.., var last] && last.Sender == player.Id && last.Message == text) return CreateMessageResult.ERROR_DOUBLE;
        // Five of the player's own letters from the last minute keep out a sixth; his friend's
        // don't count.
        if (conversation.Letters.Count(letter => letter.Sender == player.Id && letter.Created > player.Now.AddMinutes(-1)) >= MostInAMinute)
            return CreateMessageResult.ERROR_SPAM;
        conversation.Add(player.Id, text, player.Now);
        relation.OtherThan(player).Unread = true;
        return CreateMessageResult.SUCCESS;
    }
}
