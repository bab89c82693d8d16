using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Park.Instances;

/// <summary>The player is about to leave the park on the screen for another one.</summary>
public sealed class ParkSwitchStartedMessage(object sender) : MessageBase(sender);
