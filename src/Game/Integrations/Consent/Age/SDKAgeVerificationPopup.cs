using Halvorn.Engine.Scene;
using Marvet.Services.Core;
using Marvet.Services.Languages;

namespace Halvorn.Fennic.Integrations.Consent.Age;

/// <summary>Asks for the player's age before anything else begins, and stays where he is too young.</summary>
public sealed class SDKAgeVerificationPopup : Component
{
    public AgeVerificationView View = null!;

    /// <param name="closeCallback">The player may go on.</param>
    public void Setup(Action closeCallback)
    {
        View.EventClosed += closeCallback;
        View.EventClosed += () => Object.Destroy();
        View.Init(ServiceManager.GetService<SDKConsentService>().LanguageEntries.GetForCurrentLanguage());
    }
}
