using Halvorn.Core.Messages;

namespace Halvorn.Fennic.App.Start;

/// <summary>The player is back after a long time.</summary>
public sealed class GameResumedMessage(object sender) : MessageBase(sender);
