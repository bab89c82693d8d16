using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>Somebody other than the player is no longer in the guild.</summary>
public sealed class MemberDeletedMessage(object sender, MongoId memberId) : MessageBase(sender)
{
    public MongoId MemberId => memberId;
}
