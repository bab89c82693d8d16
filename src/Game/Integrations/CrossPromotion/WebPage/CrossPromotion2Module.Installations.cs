/*
 * Keeps two lists, the games the player went to install and the games seen in the catalogue, and
 * mirrors both in the preferences. InstallApp adds an entry and opens its address;
 * CheckForNewInstallations later finds the entries whose package is on the device, sends them as
 * one batch and lets InstallationRegistered drop or count each answer. Checks start from the
 * timer, on resuming, when the page opens or closes, and after a catalogue is read. Loading
 * replaces the lists in memory, so a change must be saved before the next check.
 */
using System.Collections;
using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Rules.CrossPromotion;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Integrations.CrossPromotion.WebPage;

/// <content>Remembers which games the player has seen and went to install.</content>
public sealed partial class CrossPromotion2Module
{
    private const double SecondsBetweenChecks = 10;

    private List<CrossPromotionInstallation> installations = [];

    /// <summary>Every game that was ever in the catalogue.</summary>
    private List<App> seenApps = [];

    /// <summary>An answer of the server is on its way.</summary>
    private bool tryToRegister;

    /// <summary>The player has hardly seen it.</summary>
    public bool IsNewApp(string packageName) => FindSeen(packageName) is not { SeenCount: >= CrosspromotionConstants.MaxSeenCount };

    /// <summary>The page has listed a game once more.</summary>
    public void SetAppSeenCount(string packageName)
    {
        // Stops at 5, the count from which IsNewApp says no: a game at 4 is still new, and one
        // more listing ends that. The caller has to save; a game that isn't in seenApps is passed
        // over.
        if (FindSeen(packageName) is { } app) app.SeenCount = Math.Min(app.SeenCount + 1, CrosspromotionConstants.MaxSeenCount);
    }

    public void SetSeenApps(IEnumerable<App> catalogue)
    {
        var anyNew = false;
        foreach (var app in catalogue)
        {
            // Asked before the game is added. A game already known keeps its entry and with it its
            // count, so a fresh catalogue doesn't make it new again.
            anyNew |= IsNewApp(app.Identifier);
            if (FindSeen(app.Identifier) is null) seenApps.Add(app);
        }
        SavePlayerPrefsData();
        if (anyNew) EventNewAppAvailable?.Invoke();
    }

    /// <summary>Leads the player to where he can get a game, and remembers that he went there.</summary>
    public void InstallApp(int targetGameId, string packageName, string address)
    {
        if (gameData is null) return;
        var installation = new CrossPromotionInstallation
        {
            UserId = gameData.UserId, GameId = gameData.GameId, Lang = gameData.Lang, TargetGameId = targetGameId,
            PackageName = packageName, Hash = HashFor(gameData, targetGameId),
        };
        // The hash is worked out from player, game, target and key, so going to the same game
        // twice leaves one entry, while another player on this device gets his own.
        if (!installations.Exists(known => known.Hash == installation.Hash)) installations.Add(installation);
        SavePlayerPrefsData();
        WebLink.Open(address);
    }

    /// <summary>Tells the server of games that have been installed since. Those of another player wait until he is back.</summary>
    public void CheckForNewInstallations()
    {
        tryToRegister = false;
        // plugin comes with the first page, so nothing is checked until the page has been opened
        // once.
        if (plugin is null || gameData is null || api is null) return;
        LoadPlayerPrefsData();
        var done = installations.FindAll(installation =>
            plugin.IsAppInstalled(installation.PackageName) && installation.Hash == HashFor(gameData, installation.TargetGameId));
        if (done.Count > 0) RegisterInstallations(new(done));
    }

    private void RegisterInstallations(CrossPromotionInstallations batch)
    {
        tryToRegister = true;
        Ask($"{api!.Endpoint}?mode=registerinstallbatch&batch={Uri.EscapeDataString(JsonConvert.SerializeObject(batch))}").OnDone(call =>
        {
            // Cleared whether the call failed or not, or CheckNowAndThen would skip its checks
            // from then on.
            tryToRegister = false;
            if (call.Error is { } error) OnError(error);
            else if (call.Text != "") ReadRegistered(call.Text);
        });
    }

    private void ReadRegistered(string answer)
    {
        Log.Info(answer);
        try { InstallationRegistered(WebList.Read<CrossPromotionInstallation>(answer)); }
        catch (JsonException error) { Log.Warning($"RegisterInstallations failed with JSON: {answer}\n{error}"); }
    }

    private void InstallationRegistered(List<CrossPromotionInstallation> answered)
    {
        foreach (var answer in answered)
        {
            // An entry goes when the server has taken it or the count in the answer is above 3. If
            // the server returns the count it was sent, refusals at 0, 1, 2 and 3 raise it to 4,
            // and the fifth answer ends it.
            if (answer.Status || answer.TriesToRegister > CrosspromotionConstants.MaxTriesToRegister)
            {
                installations.RemoveAll(installation => installation.TargetGameId == answer.TargetGameId);
                if (isOpened) page?.Run($"onInstallRegistered('{answer.TargetGameId}')");
                EventInstallationRegistered?.Invoke(answer.TargetGameId);
            }
            else if (installations.Find(installation => installation.TargetGameId == answer.TargetGameId) is { } refused)
                refused.TriesToRegister++;
        }
        SavePlayerPrefsData();
    }

    private void SavePlayerPrefsData()
    {
        var store = World.System<Preferences>();
        Save(CrosspromotionConstants.InstallsKey, new CrossPromotionInstallations(installations));
        Save(CrosspromotionConstants.NewAppsKey, new Apps(seenApps));
        store.Save();

        void Save(string key, object list)
        {
            var text = JsonConvert.SerializeObject(list);
            Log.Info($"{key}: {text}");
            store.Set(key, text);
        }
    }

    private void LoadPlayerPrefsData()
    {
        installations = Load<CrossPromotionInstallation>(CrosspromotionConstants.InstallsKey) ?? installations;
        seenApps = Load<App>(CrosspromotionConstants.NewAppsKey) ?? seenApps;
    }

    /// <summary>
    /// Null for a preference that is missing or holds no list, and then LoadPlayerPrefsData keeps
    /// what is in memory.
    /// </summary>
    private List<T>? Load<T>(string key) where T : class
    {
        var store = World.System<Preferences>();
        if (!store.Has(key)) return null;
        try { return WebList.Read<T>(store.Text(key)); }
        catch (JsonException error)
        {
            Log.Warning($"The preference \"{key}\" can't be read: {error.Message}");
            return null;
        }
    }

    private App? FindSeen(string packageName) => seenApps.Find(app => app.Identifier == packageName);

    private static string HashFor(CrosspromotionGameData player, int targetGameId) =>
        CrossPromotionUtils.CalculateHash(player.UserId, player.GameId, targetGameId, CrosspromotionConstants.Settings.InstallKey);

    private IEnumerator CheckNowAndThen()
    {
        while (true)
        {
            yield return Wait.Seconds(SecondsBetweenChecks);
            if (!tryToRegister) CheckForNewInstallations();
        }
    }
}
