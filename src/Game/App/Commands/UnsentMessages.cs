using System.Text;
using Halvorn.Core.WebServices;
using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Calls;
using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Commands;

/// <summary>The file with the messages that the server has not answered yet, each with the session that it belongs to.</summary>
internal sealed class UnsentMessages
{
    private readonly string file = Path.Combine(World.Current.System<Folders>().Data, "unsent.json");
    private readonly Cookies cookies = World.Current.System<Cookies>();

    /// <summary>Oldest first.</summary>
    public List<WebMessage> Read()
    {
        if (!File.Exists(file)) return [];
        try
        {
            return (JsonConvert.DeserializeObject<List<Letter>>(File.ReadAllText(file)) ?? []).ConvertAll(static letter => letter.Open());
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"What the last run has not sent can't be read: {error.Message}");
            return [];
        }
    }

    public void Store(params IEnumerable<WebMessage?> messages)
    {
        var letters = messages.OfType<WebMessage>().Select(message => new Letter(
            message.Headers.GetValueOrDefault(UniWebMessageSender.CookieHeader) ?? cookies.Header, message.PostData!)).ToList();
        try
        {
            // The cookie opens the player's account. And only this program's end is to be survived: that needs no waiting for the disk.
            if (letters.Count == 0) File.Delete(file);
            else SafeFile.Write(file, Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(letters)), secret: true, flush: false);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"What is not sent yet could not be stored: {error.Message}");
        }
    }

    private sealed record Letter(string Cookies, string Text)
    {
        public WebMessage Open()
        {
            var message = WebMessage.CreateMessage();
            message.PostData = Text;
            message.MarkAsResent();
            message.Headers[UniWebMessageSender.CookieHeader] = Cookies;
            return message;
        }
    }
}
