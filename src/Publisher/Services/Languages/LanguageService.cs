/*
 * Works out the current language from three things: the set of languages that all constraints
 * allow, the player's selection from the savegame, and the device's language. Initialize narrows
 * the set first, and most properties throw until it is done. The savegame then arrives through
 * Deserialize or OnAllDeserialized, which release those who wait for it. UseLanguage changes the
 * selection later and raises the other event.
 */
using System.Collections;
using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Marvet.Services.Core;
using Marvet.Services.Loading;
using Marvet.Services.Savegame;
using Newtonsoft.Json;

namespace Marvet.Services.Languages;

/// <summary>
/// Decides in which language the publisher's services speak to the player: the one that was selected, else that of the device,
/// if all of them know it. The texts of the game itself have nothing to do with it.
/// </summary>
public class LanguageService : Component, IService, IInitializeableService, IGameSerializer
{
    /// <summary>
    /// Begins with every defined language and only ever shrinks, so the order in which constraints
    /// answer doesn't matter.
    /// </summary>
    private readonly HashSet<SystemLanguage> supportedLanguages = [.. Enum.GetValues<SystemLanguage>()];
    private SaveData saveData = new(null);
    private Action? loaded;
    private int totalConstraints, finishedConstraints;

    public event Action? EventUsedLanguageChanged;

    /// <summary>The savegame has been read. Who comes later is called at once.</summary>
    public event Action EventLoadedLanguageData
    {
        // Late subscribers are called but not stored, as the event is raised only once.
        add
        {
            if (HasLoadedLanguage) value();
            else loaded += value;
        }
        remove => loaded -= value;
    }

    public SystemLanguage CurrentLanguage
    {
        get
        {
            RequireInitialization();
            if (!HasLoadedLanguage) Log.Warning("Setting language before data has been loaded! This change may be overwritten later!");
            // Until the savegame is read the selection counts as none. On a French device with
            // German selected this gives German; should that be unsupported, the result is
            // FallbackLanguage, not French. The fallback itself isn't checked against the set.
            var language = (HasLoadedLanguage ? SelectedLanguage : null) ?? SystemLanguage;
            if (supportedLanguages.Contains(language)) return language;
            ServiceLogger.LogFormatedWarning(this, "Language {0} is not supported! Defaulting to {1}", language, FallbackLanguage);
            return FallbackLanguage;
        }
    }

    /// <summary>Null as long as the player has selected none.</summary>
    public virtual SystemLanguage? SelectedLanguage
    {
        get
        {
            RequireInitialization();
            if (!HasLoadedLanguage) Log.Warning("Attempting to read selected language before save data has been loaded! Assuming null.");
            return saveData.SelectedLanguage;
        }
    }

    public SystemLanguage SystemLanguage => OnceInitialized(World.System<Machine>().SystemLanguage);
    public virtual SystemLanguage FallbackLanguage => OnceInitialized(SystemLanguage.English);
    public IReadOnlySet<SystemLanguage> SupportedLanguages => OnceInitialized(supportedLanguages);

    public bool HasLoadedLanguage { get; private set; }
    public bool Serialized { get; set; }
    public bool DeSerialized { get; set; }

    public bool IsInitialized { get; private set; }
    /// <summary>
    /// The extra 1 avoids a division by zero without constraints and keeps the value below 1: three
    /// of three answers give 0.75.
    /// </summary>
    public float Progress => (float)finishedConstraints / (totalConstraints + 1);
    public string InitializeMessage => "Configuring languages";
    public GameInitializingPriorities Priority => GameInitializingPriorities.LanguageService;

    public void UseLanguage(SystemLanguage language)
    {
        RequireInitialization();
        if (!supportedLanguages.Contains(language))
        {
            Log.Warning($"Attempted to unsupported language {language}! Ignoring selection.");
            return;
        }
        // The selection must be in place before the event, since listeners read CurrentLanguage in
        // response. Clearing Serialized makes SerializationService write it at its next save.
        SetSelectedLanguage(language);
        Serialized = false;
        EventUsedLanguageChanged?.Invoke();
    }

    public IEnumerator Initialize()
    {
        var constraints = ServiceManager.GetServices<ILanguageConstraint>();
        ServiceLogger.Log(this, $"Found {constraints.Count} constraints: {string.Join("\n- ", constraints)}");
        totalConstraints = constraints.Count;
        foreach (var constraint in constraints)
        {
            // The answer may come within this call or frames later, so the routine counts answers
            // and waits for the rest. A constraint that never answers holds up initialisation for
            // good.
            constraint.GetValidLanguages(languages =>
            {
                supportedLanguages.IntersectWith(languages);
                finishedConstraints++;
            });
        }
        while (finishedConstraints < totalConstraints) yield return null;
        ServiceLogger.Log(this, $"Supported languages ({supportedLanguages.Count}): {string.Join(", ", supportedLanguages)}");
        IsInitialized = true;
    }

    public virtual string Serialize() => JsonConvert.SerializeObject(saveData);

    public void Deserialize(string json)
    {
        DeserializeInternal(json);
        MarkLoaded();
    }

    /// <summary>
    /// Reached even when nothing was kept for this service, so that waiting listeners are still
    /// told.
    /// </summary>
    public void OnAllDeserialized() => MarkLoaded();

    /// <summary>Keeps the selection. Who keeps it elsewhere overrides this together with <see cref="SelectedLanguage"/>.</summary>
    protected virtual void SetSelectedLanguage(SystemLanguage language) => saveData = new SaveData(language);

    /// <summary>
    /// JSON that holds just null leaves the present state as it is.
    /// </summary>
    protected virtual void DeserializeInternal(string json) => saveData = JsonConvert.DeserializeObject<SaveData>(json) ?? saveData;

    private void MarkLoaded()
    {
        // Deserialize and OnAllDeserialized both lead here; only the first call raises the event.
        if (HasLoadedLanguage) return;
        // Set before the handlers run, so that they see the loaded selection and anyone
        // subscribing meanwhile is called at once.
        HasLoadedLanguage = true;
        loaded?.Invoke();
        loaded = null;
    }

    private T OnceInitialized<T>(T value)
    {
        RequireInitialization();
        return value;
    }

    private void RequireInitialization()
    {
        if (!IsInitialized) throw new InvalidOperationException("Attempted to use language service before initialization");
    }

    private sealed record SaveData(SystemLanguage? SelectedLanguage);
}
