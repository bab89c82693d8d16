using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Social.Friends.Messages;

/// <summary>What one friend has written to the other.</summary>
public interface IFriendMessage
{
    MongoId Id { get; }

    /// <summary>The player who wrote it.</summary>
    MongoId Sender { get; }

    EpochTime Created { get; }

    /// <summary>As he has written it: no text for marks.</summary>
    string Message { get; }
}
