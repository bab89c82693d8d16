using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Park.Instances;

/// <summary>Asks to bring the player to somebody else's park.</summary>
public sealed class SwitchToOtherUserParkMessage(
    object sender, string userId, InstanceType instanceType, Action? callback = null, Action? nobodyThere = null) : IMessage
{
    public object Sender => sender;
    public string UserId => userId;
    public InstanceType InstanceType => instanceType;

    /// <summary>Called once the park is there.</summary>
    public Action? Callback => callback;

    /// <summary>Called instead if the other player has closed his account. The way home is up to whoever has asked for the visit.</summary>
    public Action? NobodyThere => nobodyThere;
}
