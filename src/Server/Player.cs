using Halvorn.Fennic.Server.Features.Users;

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

    /// <summary>When he was shown the price that he agrees to. What events did to it then still counts.</summary>
    public DateTimeOffset AskedAt { get => field == default ? now : field; init; }

    public Documents Documents => documents;

    /// <summary>Whose deed it is, if not his own.</summary>
    private Player? Doer { get; init; }

    /// <summary>His document of this kind, a new one if there is none yet.</summary>
    public T Get<T>(string part = "") where T : class, new() =>
        MayWrite<T>() ? documents.Get<T>(id, part) : documents.OnlyLookAt(id, documents.Find<T>(id, part) ?? new T(), part);

    /// <inheritdoc cref="Documents.Read"/>
    public T Read<T>(string part = "") where T : class, new() => documents.Read<T>(id, part);

    /// <inheritdoc cref="Documents.GetPiece"/>
    public TPiece? GetPiece<T, TPiece>(Func<T, List<TPiece>> list, Predicate<TPiece> wanted, string part = "")
        where T : class, new() where TPiece : class =>
        MayWrite<T>() ? documents.GetPiece(id, list, wanted, part) : list(Get<T>(part)).Find(wanted);

    public T? Find<T>(string part = "") where T : class
    {
        var found = documents.Find<T>(id, part);
        return found is null || MayWrite<T>() ? found : documents.OnlyLookAt(id, found, part);
    }

    /// <summary>
    /// Another player; an id that is nobody's is refused. All his documents can be read, but a deed fails that changes one without
    /// <see cref="DocumentAttribute.OthersMayWrite"/>.
    /// </summary>
    public Player Other(string other) => FindOther(other) ?? throw new Refusal("There is no such player.");

    /// <summary>For an id that was stored: its player may have closed his account since.</summary>
    public Player? FindOther(string other)
    {
        var doer = Doer ?? this;
        if (other == doer.Id) return doer;
        return documents.Find<Account>(other) is null ? null : new Player(documents, other, now) { Doer = doer };
    }

    /// <summary>His own clock may have shown any time between these two.</summary>
    public IEnumerable<DateTimeOffset> PossibleTimes => [now - Tolerance, now + Tolerance];

    public bool HasCome(DateTimeOffset time) => time <= now + Tolerance;

    private bool MayWrite<T>() => Doer is null || documents.OthersMayWrite<T>();
}
