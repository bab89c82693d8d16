using Halvorn.Core.Messages;

namespace Halvorn.Fennic.App.Portal;

/// <summary>The game server has answered: there is nothing more to type.</summary>
public sealed class PortalConnectionSuccessMessage(object sender) : MessageBase(sender);
