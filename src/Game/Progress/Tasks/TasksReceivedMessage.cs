using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>The first park is there, and the player's tasks count; or an event has taken its own along.</summary>
public sealed class TasksReceivedMessage(object sender) : MessageBase(sender);
