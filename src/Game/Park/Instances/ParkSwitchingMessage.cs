using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Park.Instances;

/// <summary>The park that the player leaves is gone, and the next one doesn't exist yet.</summary>
public sealed class ParkSwitchingMessage(object sender) : MessageBase(sender);
