using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>New tasks of the season pass have come.</summary>
public sealed class SeasonPassTaskReceivedMessage(object sender) : MessageBase(sender);
