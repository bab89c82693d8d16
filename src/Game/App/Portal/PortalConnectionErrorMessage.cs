using Halvorn.Core.Messages;

namespace Halvorn.Fennic.App.Portal;

/// <summary>The web portal doesn't take what the player has typed.</summary>
public sealed class PortalConnectionErrorMessage(object sender, IPortalErrorMessages? data) : MessageBase(sender)
{
    public IPortalErrorMessages? Data => data;
}
