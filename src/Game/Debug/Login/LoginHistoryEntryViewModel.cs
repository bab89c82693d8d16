using System.Globalization;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Login;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Debug.Login;

/// <summary>Somebody whom the tester has been before.</summary>
public sealed class LoginHistoryEntryViewModel : ViewModelBehavior
{
    public string Device { get; private set; } = "";

    [Operation]
    public void OnClick() => Object.Call(nameof(DeveloperLoginNotification.OnEntryClicked), this);

    public void Show(string device, LoginHistoryEntry entry)
    {
        Device = device;
        var row = Object.Find<ListRow>()!;
        row.Title = $"{Known(entry.LoginName)} ({Known(entry.SupportID)})";
        row.Note = $"{entry.LastAccess.ToString("HH:mm:ss dd.MM.yyyy", CultureInfo.InvariantCulture)}, {device}";
    }

    private static string Known(string text) => text == "" ? "?" : text;
}
