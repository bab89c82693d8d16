/*
 * Logs a tester in as the player of this device or as somebody typed in. ProcessData fills the
 * popup, and needs the login manager that registerServices fetches, for it reads the history from
 * it. A click on a row of the history only copies its key into the field; OnLoginClicked then
 * reads field and dropdown, starts one of two logins and closes the popup.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Device;
using Halvorn.Fennic.App.Login;
using Halvorn.Fennic.App.Portal;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Debug.Login;

/// <summary>Asks testers who they are: the player of a device, or anybody by name or support id.</summary>
public sealed class DeveloperLoginNotification : AbstractNotification<StandardNotificationData>
{
    /// <summary>
    /// Places in LoginTypeDropdown.Options, so they must keep the order in which ProcessData lists
    /// them. The third place, 2, has no constant: it is the name.
    /// </summary>
    private const int DeviceId = 0, SupportId = 1;

    private ILoginManager login = null!;

    public Text VersionText = null!, EndpointText = null!;
    public Dropdown LoginTypeDropdown = null!;
    public TextField DeviceIDInput = null!;
    public ListConfig HistoryList = null!;

    /// <summary>Without a word it is the player of this device.</summary>
    [Operation]
    public void OnLoginClicked()
    {
        var who = DeviceIDInput.Value.Trim();
        login.SaveLoginHistoryOnUser = who != "";
        if (who != "" && LoginTypeDropdown.Chosen != DeviceId)
            login.LoginDev(LoginTypeDropdown.Chosen == SupportId ? "support-id" : "username", who);
        else
        {
            // A typed device goes the way of the default login, so the identifier has to be
            // replaced before that starts.
            if (who != "") EncodingUtils.OverrideIdentifier = who;
            login.Login(LoginData.DEFAULT_LOGIN, manually: true);
        }
        Close();
    }

    [Operation]
    public void OnEntryClicked(LoginHistoryEntryViewModel entry)
    {
        DeviceIDInput.Set(entry.HistoryEntry.Key);
        // The key of an entry is a device. Without this, the type chosen before would stay, and
        // the key could be sent as a support id or a name.
        LoginTypeDropdown.Set(DeviceId);
    }

    protected override void registerServices()
    {
        base.registerServices();
        login = Services.GetService<ILoginManager>();
    }

    protected override void ProcessData(StandardNotificationData data)
    {
        // It would come before any device.
        PortalLoginData.Remove();
        VersionText.Content = Bootstrap.GameVersion;
        EndpointText.Content = Services.GetService<IConfigDataProvider>().ConfigData.Remote.EndPoint ?? "";
        LoginTypeDropdown.Options =
        [
            new(Loca.Get("developer_login_device")), new(Loca.Get("developer_login_support_id")), new(Loca.Get("developer_login_name")),
        ];
        HistoryList.Show(
            login.GetLoginHistory().OrderByDescending(static entry => entry.Value.LastAccess),
            static (LoginHistoryEntryViewModel view, KeyValuePair<string, LoginHistoryEntry> entry) => view.HistoryEntry = entry);
    }
}
