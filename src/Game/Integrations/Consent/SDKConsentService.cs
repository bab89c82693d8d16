using System.Collections;
using Halvorn.Engine.Device;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Integrations.Consent.Age;
using Marvet.Services.Core;
using Marvet.Services.Languages;
using Marvet.Services.Loading;

namespace Halvorn.Fennic.Integrations.Consent;

/// <summary>
/// Knows what the player allows others to know of him. While the game starts it asks who must be asked: for his age where children may
/// not play, and for his consent.
/// </summary>
public class SDKConsentService : Component, IService, IInitializeableService, ILanguageConstraint
{
    /// <summary>Who is younger may not be tracked, and so not play.</summary>
    public const int LeastAge = 13;

    private const string AskingRegion = "USA";

    private IPlatformBridge platformBridge = null!;
    private SceneObject? ageCheck;

    /// <summary>The player has closed the consent dialog, and all services know his answer.</summary>
    public event Action? EventPopupClosed;

    /// <summary>The preference with the age that the player has told, in years.</summary>
    public static string KeyAge { get; } = $"marvet_{Product.Id}_givenAge";

    /// <summary>The file of the popup that asks for the age.</summary>
    public string AgePopup { get; set; } = $"popups/{nameof(SDKAgeVerificationPopup)}";

    public PopupLanguageAsset LanguageEntries => field ??= PopupLanguageAsset.Load();

    public bool IsInitialized { get; private set; }
    public float Progress => IsInitialized ? 1 : 0;
    public string InitializeMessage => "Checking Consent";
    public GameInitializingPriorities Priority => GameInitializingPriorities.PreInitialization;

    private Preferences Preferences => World.System<Preferences>();

    /// <summary>Whoever has told his age once is not asked again, wherever he is.</summary>
    private bool ShouldCheckAge =>
        !Preferences.Has(KeyAge) && World.System<Machine>().Region.Equals(AskingRegion, StringComparison.OrdinalIgnoreCase);

    public bool HasUserAllowedToTrack(SDKIdentifier sdk) => HasUserAllowedToTrackNullable(sdk) is true;

    /// <summary>Null where the player has not answered.</summary>
    public bool? HasUserAllowedToTrackNullable(SDKIdentifier sdk) => platformBridge.HasUserAllowedToTrackNullable(sdk);

    public IReadOnlyDictionary<ConsentType, ConsentStatus> GetGoogleConsent() => platformBridge.GetGoogleConsent();

    /// <inheritdoc cref="IPlatformBridge.IsEea"/>
    public bool IsEea() => platformBridge.IsEea();

    /// <summary>In the order in which they were registered.</summary>
    public List<IConsentService> GetSDKServicesInProject() => ServiceManager.GetServices<IConsentService>();

    public List<SDKIdentifier> GetSDKsInProject() => GetSDKServicesInProject().ConvertAll(static service => service.Identifier);

    /// <summary>Lets the player think again.</summary>
    public void ShowConsentPopup() => platformBridge.TryShowConsentPopup(OnPopupClosed);

    /// <summary>Whether an earlier version of the game has asked the player.</summary>
    [Obsolete("The answer is with the platform that asks now.")]
    public bool WasUserAskedForConsentBefore() => Preferences.Whole($"marvet_{Product.Id}_android_consent_asked") == 1;

    [Obsolete($"Nothing is highlighted any more. Use {nameof(ShowConsentPopup)}.")]
    public void ShowAndroidPopupWithHighlight(IReadOnlyList<SDKIdentifier> highlighted) => ShowConsentPopup();

    public void GetValidLanguages(Action<IReadOnlyCollection<SystemLanguage>> onCompletion) =>
        onCompletion([.. LanguageEntries.SupportedLanguages]);

    public void OnRegister() => platformBridge = ChoosePlatformBridge();

    public void OnAllRegistered()
    {
        foreach (var service in GetSDKServicesInProject())
        {
            if (service is not IInitializeableService early || early.Priority > Priority) continue;
            ServiceLogger.LogFormatedWarning(
                this, "IConsentService {0} ({1}) has initialization priority before {2} ({3}). This should be avoided",
                service.GetType().FullName, (int)early.Priority, nameof(SDKConsentService), (int)Priority);
        }
    }

    public IEnumerator Initialize()
    {
        if (Preferences.Whole(KeyAge, LeastAge) < LeastAge)
        {
            ShowAgeCheck(static () => { });
            yield return Wait.Until(static () => false);
        }
        if (ShouldCheckAge)
        {
            var closed = false;
            ShowAgeCheck(() => closed = true);
            yield return Wait.Until(() => closed);
        }
        yield return platformBridge.Initialize();
        IsInitialized = true;
    }

    /// <summary>This game sends nothing to others. One that does brings the platform that asks.</summary>
    protected virtual IPlatformBridge ChoosePlatformBridge() => new NullPlatformBridge();

    private void OnPopupClosed()
    {
        if (!IsInitialized) return;
        foreach (var service in GetSDKServicesInProject()) service.OnConsentChanged();
        EventPopupClosed?.Invoke();
    }

    private void ShowAgeCheck(Action closed)
    {
        // The question of a run that has ended meanwhile has nobody to hear the answer.
        if (ageCheck.Exists()) ageCheck.Destroy();
        ageCheck = Template.Load(AgePopup).Create(Object);
        ageCheck.Find<SDKAgeVerificationPopup>()!.Setup(closed);
    }
}
