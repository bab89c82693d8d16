using Halvorn.Core.Messages;

namespace Halvorn.Fennic.App.Start;

/// <summary>The game pauses, or the system has sent it to the background or back.</summary>
public sealed class GamePausedMessage(object sender) : MessageBase(sender);
