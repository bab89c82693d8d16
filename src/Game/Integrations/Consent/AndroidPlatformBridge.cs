/*
 * Turns a platform that reports by events into a routine and callbacks, and its stored answer into
 * typed values. Initialize and TryShowConsentPopup put their continuation into afterPopup before
 * they call the platform. The three events that the constructor subscribes to all lead to
 * RunAfterPopup, which empties that field. The answer itself isn't kept here: GetGoogleConsent and
 * IsEea parse the preference anew at each call, and fall back to denied and to true where it can't
 * be read.
 */
using System.Collections;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Marvet.Languages;
using Marvet.Services.Core;
using Marvet.Services.Languages;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Integrations.Consent;

/// <summary>
/// Lets a platform ask the player, and reads the answer that it has stored. Every service may work; what he has answered goes along with
/// what they send.
/// </summary>
public sealed class AndroidPlatformBridge : IPlatformBridge
{
    public const string KeyConsent = "CMP_UserConsent";

    private readonly IConsentPlatform platform;
    private readonly string host, gameId;
    private Action? afterPopup;

    /// <inheritdoc cref="IConsentPlatform.Initialize"/>
    public AndroidPlatformBridge(IConsentPlatform platform, string host, string gameId)
    {
        (this.platform, this.host, this.gameId) = (platform, host, gameId);
        platform.DialogClosed += RunAfterPopup;
        // Without this, Initialize would wait forever for a player who has nothing left to answer.
        platform.DialogNotOpened += RunAfterPopup;
        platform.Failed += OnFailed;
    }

    /// <summary>
    /// A preference that is missing counts as an empty object, so lookups give null. Malformed text
    /// throws a JsonException, so read this inside a try.
    /// </summary>
    private static JObject Stored => JObject.Parse(World.Current.System<Preferences>().Text(KeyConsent, "{}"));

    public IEnumerator Initialize()
    {
        var closed = false;
        // Added before the platform is called, so that even a report during these calls ends the
        // wait.
        afterPopup += () => closed = true;
        platform.Initialize(host, gameId, Product.Name, GetLanguageCode());
        platform.OpenDialogOnCheck();
        yield return Wait.Until(() => closed);
    }

    public bool TryShowConsentPopup(Action closedCallback)
    {
        afterPopup += closedCallback;
        platform.OpenDialog();
        return true;
    }

    public bool? HasUserAllowedToTrackNullable(SDKIdentifier sdk) => true;

    /// <summary>Who can't be understood has denied.</summary>
    public IReadOnlyDictionary<ConsentType, ConsentStatus> GetGoogleConsent()
    {
        try
        {
            // A partial answer is returned as it is: {"AD_STORAGE":"GRANTED"} gives one entry, not
            // four. A name that the enums don't have throws, and then everything is denied.
            if (Stored["consentmode"]?.ToObject<Dictionary<ConsentType, ConsentStatus>>() is { } consent) return consent;
        }
        catch (JsonException error) { Warn($"{nameof(AndroidPlatformBridge)}.{nameof(GetGoogleConsent)}: {error.Message}"); }
        return Utilities.CreateUniformGoogleConsentDictionary(ConsentStatus.DENIED);
    }

    public bool IsEea()
    {
        // Just a JSON false gives false. A missing value, null, 0 or the string "false" isn't a
        // Boolean token and counts as true.
        try { return Stored["gdprApplies"] is not { Type: JTokenType.Boolean } applies || (bool)applies; }
        catch (JsonException error)
        {
            Warn($"{nameof(AndroidPlatformBridge)}.{nameof(IsEea)}: {error.Message}");
            return true;
        }
    }

    private string GetLanguageCode()
    {
        try { return LanguageHelper.GetLanguageCode(ServiceManager.GetService<LanguageService>().CurrentLanguage); }
        catch (InvalidOperationException error)
        {
            Warn($"{nameof(AndroidPlatformBridge)}.{nameof(GetLanguageCode)}: {error.Message}");
            return LanguageHelper.GetLanguageCode(SystemLanguage.English);
        }
    }

    /// <summary>After an error nothing else may be reported, and the game has to go on.</summary>
    private void OnFailed(ConsentPlatformError error, string message)
    {
        Warn($"CMP Error [{error}]: {message}");
        RunAfterPopup();
    }

    /// <summary>Whoever adds himself meanwhile waits for the next dialog.</summary>
    private void RunAfterPopup()
    {
        // Cleared before the call, so a second report for the same dialog, such as an error and
        // then a close, finds nobody left to run.
        var waiting = afterPopup;
        afterPopup = null;
        waiting?.Invoke();
    }

    private void Warn(string message) => ServiceLogger.Log(this, message, ServiceLogger.LogTypes.Warning);
}
