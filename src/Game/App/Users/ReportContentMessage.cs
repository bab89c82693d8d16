using Halvorn.Core.Messages;

namespace Halvorn.Fennic.App.Users;

/// <summary>The server has answered to a report about what a player has written.</summary>
public sealed class ReportContentMessage(object sender) : MessageBase(sender);
