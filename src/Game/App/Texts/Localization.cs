/*
 * Keeps the game's texts in memory and answers lookups from them. InitializeSelf starts a loop:
 * LoadNextPart takes a part from the cache or asks the server, Add stores it and either loads the
 * next part or calls Complete. The count in entries is both the offset of the next part and a
 * piece of its cache name. Complete then answers the lookups that were waiting and announces the
 * texts. Lookups go through Find, which hands missing keys to Request.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Cache;
using Halvorn.Fennic.App.Calls;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Ui.Loading;
using Marvet.Languages;

namespace Halvorn.Fennic.App.Texts;

/// <summary>
/// Loads all texts in parts, from the disk or the server. A text that is missing nevertheless is fetched by itself, and until it comes
/// its key is shown.
/// </summary>
public sealed class Localization : InitializableService, ILocalization, IWording
{
    public const string PLAYER_PREFS_LANGUAGE = "loaded_language";

    private const int LOCA_CHUNK_SIZE = 1000;
    private const string LoadingStep = "loca", Username = "$username", GenericName = "generic_player_name";

    private readonly UtilService service;
    private readonly Dictionary<string, string> texts = [];
    private readonly List<TranslationPropertyReference> waiting = [];
    private int entries;

    public Localization(IMessageBus messageBus, UtilService service) : base(messageBus)
    {
        this.service = service;
        // The loading of parts doesn't wait for this answer; until it comes, the list of languages
        // is empty.
        service.getSupportedLanguages.OnComplete += codes =>
            SupportedLanguageCodes = codes.ConvertAll(static code => code.ToUpperInvariant());
        service.getLocalizationPart.OnComplete += part =>
        {
            // Stored before Add, because Add raises entries and PartName would then name the next
            // part. With 1000 texts in each, the names end in _1000_0, _1000_1000 and so on.
            DBCache.Instance?.Insert(GenericCacheTables.LOCA, part, PartName);
            Add(part);
        };
        // Only the stored text changes here. Whoever has already shown the key gets the text with
        // his next lookup.
        service.getLocalization.OnComplete += text => texts[text.hash] = Prepare(text.Value);
        World.Current.System<Wording>().Source = this;
    }

    public IReadOnlyList<string> SupportedLanguageCodes { get; private set; } = [];

    public int CurrentSize => texts.Count;

    private static Preferences Preferences => World.Current.System<Preferences>();

    /// <summary>Texts of another language don't count, whenever they were kept.</summary>
    private string PartName => $"{GetUserLanguage()}_{LOCA_CHUNK_SIZE}_{entries}";

    /// <summary>Most players begin without a name of their own.</summary>
    private string PlayerName => ServiceLocator.GetService<IUserManager>().User is { Settings.UsernameValidated: true } user
        ? user.Username
        : texts.GetValueOrDefault(GenericName) ?? Request(GenericName);

    public string GetString(string key, IReadOnlyDictionary<string, string>? tokens = null)
    {
        // Find has already replaced $username, so a token of that name can only fill [username].
        var text = Find(key);
        if (tokens is null) return text;
        foreach (var (name, value) in tokens) text = Fill(text, name, value);
        return text;
    }

    public string GetString(string key, params IReadOnlyList<string> parameterTuples)
    {
        var text = Find(key);
        // An odd count leaves a name without a value, so the text is returned with none of its
        // tokens filled.
        if (parameterTuples.Count % 2 != 0) return text;
        // Each pass works on the result of the last, so a value containing the marker of a later
        // name has it filled as well. The pair "amount", "3" turns "[amount] lions" into "3
        // lions".
        for (var i = 0; i < parameterTuples.Count; i += 2) text = Fill(text, parameterTuples[i], parameterTuples[i + 1]);
        return text;
    }

    public void GetStringLazyInit(string key, Action<string>? setTranslationAction, IReadOnlyDictionary<string, string>? tokens = null)
    {
        if (IsInitialized) setTranslationAction?.Invoke(GetString(key, tokens));
        else waiting.Add(new(key, setTranslationAction, tokens));
    }

    public bool HasKey(string key) => texts.ContainsKey(key);

    string IWording.Find(string key) => Find(key);

    public string GetUserLanguage() => Preferences.Text(PLAYER_PREFS_LANGUAGE, MarvetLanguageHelper.GetSystemLanguageCode());

    public void SetUserLanguage(string languageCode)
    {
        Preferences.Set(PLAYER_PREFS_LANGUAGE, languageCode);
        Preferences.Save();
    }

    protected override void InitializeSelf()
    {
        texts.Clear();
        entries = 0;
        // Writes down the machine's language if none was chosen, so later starts keep it even when
        // the machine's language changes.
        SetUserLanguage(GetUserLanguage());
        Bus.Publish(new UpdateLoadingScreenMessage(LoadingStep, this));
        service.GetSupportedLanguages();
        LoadNextPart();
    }

    protected override void DeInitializeSelf() { }

    private static string Fill(string text, string name, string value) => text.Replace($"${name}", value).Replace($"[{name}]", value);

    /// <summary>The server's tables write each text in one line. No line ends between a number and its sign of percent.</summary>
    private static string Prepare(string text) => text.Replace("\\n", "\n").Replace(" %", "\u00A0%");

    /// <summary>
    /// The name is looked up only for texts that mention it. PlayerName reads the generic name
    /// straight from the table instead of calling Find, so a $username inside that name can't lead
    /// to an endless recursion.
    /// </summary>
    private string Find(string key) =>
        !texts.TryGetValue(key, out var text) ? Request(key) : text.Contains(Username) ? text.Replace(Username, PlayerName) : text;

    /// <returns>What stands for the text until it has come.</returns>
    private string Request(string key)
    {
        // While the parts are still loading, a missing key may yet arrive with them, so the server
        // isn't asked for it.
        if (!IsInitialized || key == "") return FallbackLoca.Get(key);
        Log.Missing($"There is no text \"{key}\".");
        // The answer comes through getLocalization's OnComplete. Until then each lookup of the key
        // calls the service again.
        service.GetLocalization(key);
        return key;
    }

    private void LoadNextPart()
    {
        if (DBCache.Instance?.Fetch<GetLocalizationTableResponse>(GenericCacheTables.LOCA, PartName) is { } part) Add(part);
        else service.GetLocalizationPart(LOCA_CHUNK_SIZE, entries, GetUserLanguage());
    }

    private void Add(GetLocalizationTableResponse part)
    {
        // Removed before counting, so this entry moves neither the offset nor the comparison with
        // the chunk size.
        part.Loca.Remove("empty_count");
        foreach (var (key, text) in part.Loca) texts[key] = Prepare(text);
        entries += part.Loca.Count;
        // Only a part with fewer than 1000 texts ends the loading. If there are exactly 2000, a
        // third, empty part is needed to reach Complete.
        if (part.Loca.Count >= LOCA_CHUNK_SIZE) LoadNextPart();
        else Complete();
    }

    private void Complete()
    {
        IsInitializedSelf = true;
        foreach (var (key, callback, tokens) in waiting) callback?.Invoke(GetString(key, tokens));
        waiting.Clear();
        Bus.Publish(new LocaLoadedMessage(this));
        Bus.Publish(new UpdateLoadingScreenMessage(LoadingStep, this, finished: true));
    }

    private sealed record TranslationPropertyReference(string Key, Action<string>? Callback, IReadOnlyDictionary<string, string>? Tokens);
}
