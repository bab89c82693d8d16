using System.Buffers;
using System.Text;
using System.Text.Json;
using Halvorn.Core.WebServices;
using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Calls;
using JsonConvert = Newtonsoft.Json.JsonConvert;
using JsonException = Newtonsoft.Json.JsonException;

namespace Halvorn.Fennic.App.Commands;

/// <summary>The file with the messages that the server has not answered yet, each with the session that it belongs to.</summary>
internal sealed class UnsentMessages
{
    private readonly string file = Path.Combine(World.Current.System<Folders>().Data, "unsent.json");
    private readonly Cookies cookies = World.Current.System<Cookies>();
    private readonly Scribe scribe = World.Current.System<Scribe>();

    /// <summary>The file is written in each frame in which something has happened, so nothing of it is made anew.</summary>
    private readonly ArrayBufferWriter<byte> text = new();
    private readonly Utf8JsonWriter writer;
    private readonly StringBuilder growing = new();

    public UnsentMessages() => writer = new(text);

    /// <summary>Oldest first.</summary>
    /// <returns>None if the file is damaged.</returns>
    public List<WebMessage>? Read()
    {
        try
        {
            if (scribe.Read(file) is not { } stored) return [];
            var letters = JsonConvert.DeserializeObject<List<Letter?>>(stored);
            return letters?.TrueForAll(Letter.IsWhole) == true ? letters.ConvertAll(static letter => letter!.Open()) : null;
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException) { return null; }
    }

    /// <summary>Takes the file out of the way of the next start. The support may still make something of it.</summary>
    public void SetAside()
    {
        scribe.Finish();
        try { File.Move(file, $"{file}.undelivered", overwrite: true); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"What can't be delivered could not be set aside: {error.Message}");
        }
    }

    public void Store(params IEnumerable<WebMessage?> messages) => scribe.Write(file, Write(messages) ? text.WrittenSpan : []);

    /// <returns>Whether there is any message.</returns>
    private bool Write(IEnumerable<WebMessage?> messages)
    {
        var any = false;
        text.ResetWrittenCount();
        writer.Reset();
        writer.WriteStartArray();
        foreach (var message in messages)
        {
            if (message is null) continue;
            any = true;
            writer.WriteStartObject();
            writer.WriteString(nameof(Letter.Cookies), message.Headers.GetValueOrDefault(UniWebMessageSender.CookieHeader) ?? cookies.Header);
            writer.WritePropertyName(nameof(Letter.Text));
            if (message.PostData is { } built) writer.WriteStringValue(built);
            else WriteGrowing(message);
            writer.WriteEndObject();
        }
        writer.WriteEndArray();
        writer.Flush();
        return any;
    }

    /// <summary>For a message to which something may be added in the next frame.</summary>
    private void WriteGrowing(WebMessage message)
    {
        RemoteServices.Converter.Write(message.CurrentPostData, growing.Clear());
        foreach (var piece in growing.GetChunks()) writer.WriteStringValueSegment(piece.Span, isFinalSegment: false);
        writer.WriteStringValueSegment("", isFinalSegment: true);
    }

    private sealed record Letter(string Cookies, string Text)
    {
        /// <summary>It can be posted. What its text is worth, the server will say.</summary>
        public static bool IsWhole(Letter? letter) =>
            letter is { Text.Length: > 0, Cookies: { } cookies } && !cookies.AsSpan().ContainsAnyExceptInRange(' ', '~');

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
