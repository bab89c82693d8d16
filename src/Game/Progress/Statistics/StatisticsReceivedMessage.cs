using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.Statistics;

/// <summary>The counters have come with the player's record.</summary>
public sealed class StatisticsReceivedMessage(object sender) : MessageBase(sender);
