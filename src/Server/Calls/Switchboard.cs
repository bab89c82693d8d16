using System.Security.Cryptography;
using System.Text.Json;
using Halvorn.Fennic.Server.Json;
using Halvorn.Fennic.Server.Sessions;
using Halvorn.Fennic.Server.Storage;

namespace Halvorn.Fennic.Server.Calls;

/// <summary>
/// Answers the client's messages, one at a time. What a message changes and its answer reach the disk together before the answer leaves, so
/// that a message that comes again, even after a crash, finds its answer and is not carried out twice.
/// </summary>
internal sealed class Switchboard(FeatureIndex features, Database database, ServerOptions options, ILogger<Switchboard> log)
{
    /// <summary>A client has one message under way; a few more cover what arrives late.</summary>
    private const int KeptAnswers = 8;

    private readonly Lock turns = new();

    /// <summary>While true, every call ends the client's run with the maintenance notice.</summary>
    public bool Maintenance { get; set; } = options.Maintenance;

    /// <returns>The answer, and the session's name: a new one if the client did not know any that exists.</returns>
    public (byte[] Answer, string Session) Answer(Envelope message, string? sessionId)
    {
        lock (turns)
        {
            var documents = new Documents(database);
            if (sessionId is null || documents.Find<Session>(sessionId) is null)
                sessionId = RandomNumberGenerator.GetHexString(32, lowercase: true);
            else if (database.ReadAnswer(sessionId, message.Id) is { } given) return (given, sessionId);
            // This answer is not kept: the same message may come again when all is well.
            if (Maintenance) return (Refuse(message, new Refusal("The server is in maintenance.") { Code = Refusal.Maintenance }), sessionId);

            var answer = Answer(message, new Turn(Open(sessionId, documents), documents, options.Time.GetUtcNow()));
            database.Commit(() =>
            {
                documents.Write();
                database.WriteAnswer(sessionId, message.Id, answer, KeptAnswers);
            });
            return (answer, sessionId);
        }
    }

    /// <summary>For what comes to the server by another way: all that <paramref name="deed"/> changes is stored, or nothing.</summary>
    public T Change<T>(Func<Turn, T> deed)
    {
        lock (turns)
        {
            var documents = new Documents(database);
            var result = deed(new Turn(new Session { Id = "" }, documents, options.Time.GetUtcNow()));
            database.Commit(documents.Write);
            return result;
        }
    }

    private byte[] Answer(Envelope message, Turn turn)
    {
        try
        {
            var handler = features.FindCall(message.Source, message.Method)
                ?? throw new Refusal($"There is no call \"{message.Source}\"/\"{message.Method}\".");
            return Wire.Write(new { Result = handler.Invoke(turn, message.Parameters), Id = $"{message.Id}", Jsonrpc = "2.0" });
        }
        catch (Exception error)
        {
            turn.Documents.Forget();
            Open(turn.Session.Id, turn.Documents);
            if (error is not Refusal) log.LogError(error, "{Service}/{Method} failed.", message.Source, message.Method);
            return Refuse(message, error as Refusal ?? new Refusal("The server has made a mistake."));
        }
    }

    private static byte[] Refuse(Envelope message, Refusal refusal) => Wire.Write(new
    {
        Error = new { refusal.Code, refusal.Message, Data = Array.Empty<object>() }, Id = $"{message.Id}", Jsonrpc = "2.0",
    });

    private static Session Open(string id, Documents documents) =>
        documents.Find<Session>(id) ?? documents.Add(id, new Session { Id = id });
}
