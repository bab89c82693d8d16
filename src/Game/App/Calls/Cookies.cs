namespace Halvorn.Fennic.App.Calls;

/// <summary>What the game server wants to be told again with each message, above all the name of its session.</summary>
internal sealed class Cookies
{
    public const string SessionName = "PHPSESSID";

    private readonly OrderedDictionary<string, string?> cookies = [];
    private string? header;

    /// <summary>The name of the session that this run has been given; empty before.</summary>
    public string Session { get; private set; } = "";

    /// <summary>All of them, as they are sent.</summary>
    public string Header => header ??= string.Concat(cookies.Select(static cookie =>
        string.IsNullOrEmpty(cookie.Value) ? $"{cookie.Key}; " : $"{cookie.Key}={cookie.Value}; "));

    public string? this[string name]
    {
        set => (cookies[name], header) = (value, null);
    }

    /// <summary>The run is over. The server may go on with the session, so the cookie stays.</summary>
    public void EndSession() => Session = "";

    /// <param name="received">What the server has sent: names with their values, and attributes.</param>
    public void Store(string received)
    {
        foreach (var part in received.Split(';', StringSplitOptions.TrimEntries))
        {
            var pair = part.Split('=');
            var value = pair.ElementAtOrDefault(1);
            this[pair[0]] = value;
            if (pair[0] == SessionName) Session = value ?? "";
        }
    }
}
