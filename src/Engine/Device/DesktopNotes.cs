using Halvorn.Engine.Logging;
using Tmds.DBus.Protocol;

namespace Halvorn.Engine.Device;

/// <summary>
/// Shows notes on the player's desktop, beside whatever he does there. That is the service of the session bus; where there is none, the log
/// has the notes.
/// </summary>
public sealed class DesktopNotes
{
    private const string Service = "org.freedesktop.Notifications", Place = "/org/freedesktop/Notifications";

    /// <summary>By their own names, with those that the desktop has given them. None if it hasn't.</summary>
    private readonly Dictionary<int, Task<uint?>> shown = [];

    private Task<DBusConnection>? connection;

    /// <summary>A note was shown: its name, title and text.</summary>
    public event Action<int, string, string>? Shown;

    /// <param name="name">One of the same name makes way.</param>
    public void Show(int name, string title, string text)
    {
        Log.Info($"Note on the desktop: {title} - {text}");
        shown[name] = Deliver(shown.GetValueOrDefault(name), title, text);
        Shown?.Invoke(name, title, text);
    }

    public void Withdraw(int name)
    {
        if (shown.Remove(name, out var delivery)) _ = Close(delivery);
    }

    public void WithdrawAll()
    {
        foreach (var name in shown.Keys.ToList()) Withdraw(name);
    }

    private async Task<uint?> Deliver(Task<uint?>? former, string title, string text)
    {
        try
        {
            var replaced = former is null ? null : await former;
            var bus = await (connection ??= Connect());
            return await bus.CallMethodAsync(
                Write(bus, replaced ?? 0, title, text), static (answer, _) => answer.GetBodyReader().ReadUInt32(), null);
        }
        catch (Exception error)
        {
            Log.Info($"The desktop shows no notes: {error.Message}");
            return null;
        }
    }

    private async Task Close(Task<uint?> delivery)
    {
        if (await delivery is not { } id) return;
        try
        {
            var bus = await connection!;
            await bus.CallMethodAsync(WriteEnd(bus, id));
        }
        catch (Exception error) { Log.Info($"A note stays on the desktop: {error.Message}"); }
    }

    private static async Task<DBusConnection> Connect()
    {
        var bus = new DBusConnection(DBusAddress.Session ?? throw new InvalidOperationException("There is no session bus."));
        await bus.ConnectAsync();
        return bus;
    }

    private static MessageBuffer Write(DBusConnection bus, uint replaced, string title, string text)
    {
        using var message = bus.GetMessageWriter();
        message.WriteMethodCallHeader(Service, Place, Service, "Notify", "susssasa{sv}i");
        message.WriteString(Product.Name);
        message.WriteUInt32(replaced);
        message.WriteString("");
        message.WriteString(title);
        message.WriteString(text);
        message.WriteArray(Array.Empty<string>());
        message.WriteDictionaryEnd(message.WriteDictionaryStart());
        message.WriteInt32(-1);
        return message.CreateMessage();
    }

    private static MessageBuffer WriteEnd(DBusConnection bus, uint id)
    {
        using var message = bus.GetMessageWriter();
        message.WriteMethodCallHeader(Service, Place, Service, "CloseNotification", "u");
        message.WriteUInt32(id);
        return message.CreateMessage();
    }
}
