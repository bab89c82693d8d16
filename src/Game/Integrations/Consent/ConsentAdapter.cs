using Marvet.Services.Core;

namespace Halvorn.Fennic.Integrations.Consent;

/// <summary>Stands for somebody among those whom the player is asked about, who has nothing else to do with consent.</summary>
public abstract class ConsentAdapter(GroupIdentifier group, SDKIdentifier identifier) : IService, IConsentService
{
    public GroupIdentifier Group => group;
    public SDKIdentifier Identifier => identifier;

    /// <summary>They look at the answer when they need it.</summary>
    public virtual void OnConsentChanged() { }
}
