using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.SystemLog;

/// <summary>A page of the player's log has come, or will not come.</summary>
public sealed class SystemlogDataReceivedMessage(object sender) : MessageBase(sender);
