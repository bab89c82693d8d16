using Halvorn.Fennic.Server.Json;
using Halvorn.Fennic.Server.Sessions;
using System.Security.Cryptography;

namespace Halvorn.Fennic.Server.Calls;

/// <summary>
/// Answers the client's messages, one at a time. What a message changes and its answer reach the disk together before the answer leaves, so
/// that a message that comes again, even after a crash, finds its answer and is not carried out twice. One that changes nothing writes
/// nothing.
/// </summary>
internal sealed class Switchboard(
    FeatureIndex features, Database database, DocumentKinds kinds, ServerOptions options, ILogger<Switchboard> log)
{
    /// <summary>A client has one message under way; a few more cover what arrives late.</summary>
    private const int KeptAnswers = 8;

    private const int MostGuests = 1000;

    private readonly Lock turns = new();

    /// <summary>Messages wait here and not at the lock, where each would hold a thread that has to be woken for its turn.</summary>
    private readonly TaskFactory line = new(
        CancellationToken.None, TaskCreationOptions.RunContinuationsAsynchronously, TaskContinuationOptions.None,
        new ConcurrentExclusiveSchedulerPair().ExclusiveScheduler);

    /// <summary>The latest sessions that began. They are stored when somebody logs in.</summary>
    private readonly Queue<string> guests = [];

    /// <summary>While true, every call ends the client's run with the maintenance notice.</summary>
    public bool Maintenance { get; set; } = options.Maintenance;

    /// <returns>The answer, and the session's name: a new one if the client did not know any that exists.</returns>
    public Task<(byte[] Answer, string Session)> Answer(Envelope message, string? sessionId) => line.StartNew(() =>
    {
        // Reading within the transaction spares each query a locking of the file.
        lock (turns) return database.Commit(() =>
        {
            var documents = new Documents(database, kinds);
            var session = (sessionId is null ? null : documents.Find<Session>(sessionId)) ?? Guest(sessionId);
            return (AnswerOnce(message, new Turn(session, documents, options.Time.GetUtcNow())), session.Id);
        });
    });

    /// <summary>For what comes to the server by another way: all that <paramref name="deed"/> changes is stored, or nothing.</summary>
    public T Change<T>(Func<Turn, T> deed)
    {
        lock (turns)
        {
            var documents = new Documents(database, kinds);
            var result = deed(new Turn(new Session { Id = "" }, documents, options.Time.GetUtcNow()));
            if (documents.Changes() is { } write) database.Commit(write);
            return result;
        }
    }

    private byte[] AnswerOnce(Envelope message, Turn turn)
    {
        var session = turn.Session.Id;
        // A client numbers its messages as it begins them, and what the player does waits: the order of the numbers tells nothing.
        if (database.ReadAnswer(session, message.Id) is { } before)
            return before is [] ? Refuse(message, new Refusal("This message has been carried out, too long ago for its answer.")) : before;
        if (Maintenance) return Refuse(message, new Refusal("The server is in maintenance.") { Code = Refusal.Maintenance });

        var (answer, write) = CarryOut(message, turn);
        if (write is null) return answer;
        write();
        database.ForgetAnswers(session, KeptAnswers - 1);
        database.WriteAnswer(session, message.Id, answer);
        return answer;
    }

    private (byte[] Answer, Action? Write) CarryOut(Envelope message, Turn turn)
    {
        var handler = features.FindCall(message.Source, message.Method);
        try
        {
            if (handler is null) throw new Refusal($"There is no call \"{message.Source}\"/\"{message.Method}\".");
            var (session, documents) = (turn.Session, turn.Documents);
            if (session is { Account: not null, LoggedInElsewhere: false }) PlayerClock.FollowIfSetBack(turn.Player);
            var answer = Reply(message, handler.Invoke(turn, message.Params));
            if (session.Account is not null && documents.Find<Session>(session.Id) is null) documents.Add(session.Id, session);
            return (answer, documents.Changes());
        }
        catch (Refusal refusal) when (refusal.IsExpected) { return (Reply(message, handler!.AnswerFor(refusal)), null); }
        catch (Exception error)
        {
            if (error is not Refusal) log.LogError(error, "{Service}/{Method} failed.", message.Source, message.Method);
            return (Refuse(message, Refusal.For(error)), null);
        }
    }

    private Session Guest(string? id)
    {
        if (id is not null && guests.Contains(id)) return new Session { Id = id };
        if (guests.Count == MostGuests) guests.Dequeue();
        var session = new Session { Id = RandomNumberGenerator.GetHexString(32, lowercase: true) };
        guests.Enqueue(session.Id);
        return session;
    }

    private static byte[] Reply(Envelope message, object? result) =>
        Wire.Write(new { Result = result, Id = $"{message.Id}", Jsonrpc = "2.0" });

    private static byte[] Refuse(Envelope message, Refusal refusal) => Wire.Write(new
    {
        Error = new { refusal.Code, refusal.Message, Data = Array.Empty<object>() }, Id = $"{message.Id}", Jsonrpc = "2.0",
    });
}
