using Marvet.Services.Core;

namespace Halvorn.Fennic.Integrations;

/// <summary>Asks the player what others may know of him.</summary>
public sealed class SDKConsentService : IService
{
    /// <summary>Who hasn't been asked has allowed nothing.</summary>
    public bool HasUserAllowedToTrack(SDKIdentifier sdk) => false;
}
