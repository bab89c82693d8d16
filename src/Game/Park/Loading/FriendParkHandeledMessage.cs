using Halvorn.Core.Messages;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>The player comes to somebody else's park, or leaves it.</summary>
public sealed class FriendParkHandeledMessage(object sender, ParkType parkType, bool arrived) : MessageBase(sender)
{
    public ParkType ParkType => parkType;
    public bool Arrived => arrived;
}
