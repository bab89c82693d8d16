using Halvorn.Core.Messages;

namespace Halvorn.Fennic.App.Templates;

/// <summary>All services have their static data.</summary>
public sealed class AllGamePrototypesReceivedMessage(object sender) : MessageBase(sender);
