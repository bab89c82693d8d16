using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Login;

/// <summary>Remembers for testers whom they have been, by device identifier.</summary>
internal sealed class LoginHistory
{
    public const string LOGIN_HISTORY_PREF_KEY = "developer_login_history";

    public Dictionary<string, LoginHistoryEntry> Entries { get; } = Read();

    private static Preferences Preferences => World.Current.System<Preferences>();

    /// <summary>A player is listed once, with the device that has opened his zoo last.</summary>
    public void Add(string device, LoginHistoryEntry entry)
    {
        foreach (var (former, _) in Entries.Where(known => known.Value.SupportID == entry.SupportID).ToList()) Entries.Remove(former);
        Entries[device] = entry;
        Preferences.Set(LOGIN_HISTORY_PREF_KEY, JsonConvert.SerializeObject(Entries));
        Preferences.Save();
    }

    private static Dictionary<string, LoginHistoryEntry> Read()
    {
        try { return JsonConvert.DeserializeObject<Dictionary<string, LoginHistoryEntry>>(Preferences.Text(LOGIN_HISTORY_PREF_KEY)) ?? []; }
        catch (JsonException)
        {
            Preferences.Delete(LOGIN_HISTORY_PREF_KEY);
            return [];
        }
    }
}
