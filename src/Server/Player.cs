using Halvorn.Fennic.Server.Storage;

namespace Halvorn.Fennic.Server;

/// <summary>A player, at the moment of the deed: all that is stored about him is asked for and changed here.</summary>
internal sealed class Player(Documents documents, string id, DateTimeOffset now, string? parkId = null)
{
    /// <summary>Client and server count whole seconds and may be this far apart.</summary>
    private static readonly TimeSpan Tolerance = TimeSpan.FromSeconds(2);

    public string Id => id;

    /// <summary>
    /// When the player did what is being answered. Commands wait in their batch, so this is not always the server's time.
    /// </summary>
    public DateTimeOffset Now => now;

    /// <summary>The park in which he did it, if the client has named one.</summary>
    public string? ParkId => parkId;

    public Documents Documents => documents;

    /// <summary>His document of this kind, a new one if there is none yet.</summary>
    public T Get<T>(string part = "") where T : class, new() => documents.Get<T>(id, part);

    public T? Find<T>(string part = "") where T : class => documents.Find<T>(id, part);

    public Player Other(string other) => new(documents, other, now);

    public bool HasCome(DateTimeOffset time) => time <= now + Tolerance;
}
