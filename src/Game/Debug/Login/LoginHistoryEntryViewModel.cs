/*
 * Writes one row of the login history and reports a click on it. Setting HistoryEntry fills the
 * title and note of the row at once; OnClick calls OnEntryClicked by its name and hands over this
 * view model, from which the popup reads the key.
 */
using System.Globalization;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Login;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Debug.Login;

/// <summary>Somebody whom the tester has been before.</summary>
public sealed class LoginHistoryEntryViewModel : ViewModelBehavior
{
    /// <summary>By his device.</summary>
    public KeyValuePair<string, LoginHistoryEntry> HistoryEntry
    {
        get;
        set
        {
            field = value;
            var (device, entry) = value;
            var row = Object.Find<ListRow>()!;
            // With the name Ann and an empty support id, the title is "Ann (?)".
            row.Title = $"{Known(entry.LoginName)} ({Known(entry.SupportID)})";
            row.Note = $"{entry.LastAccess.ToString("HH:mm:ss dd.MM.yyyy", CultureInfo.InvariantCulture)}, {device}";
        }
    }

    [Operation]
    public void OnClick() => Object.Call(nameof(DeveloperLoginNotification.OnEntryClicked), this);

    private static string Known(string text) => text == "" ? "?" : text;
}
