using Microsoft.Data.Sqlite;

namespace Halvorn.Fennic.Server.Storage;

/// <summary>
/// The file that keeps everything: documents by kind, owner and part, and the last answers of each session. What is committed has reached
/// the disk. Only one caller at a time.
/// </summary>
internal sealed class Database : IDisposable
{
    private readonly SqliteConnection connection;
    private readonly SqliteCommand read, readAll, write, remove, removeOwner, readAnswer, writeAnswer, forgetAnswers;

    public Database(string file)
    {
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
        Command("""
            PRAGMA journal_mode = WAL;
            PRAGMA synchronous = FULL;
            CREATE TABLE IF NOT EXISTS documents (
                kind TEXT NOT NULL, owner TEXT NOT NULL, part TEXT NOT NULL, body BLOB NOT NULL, PRIMARY KEY (owner, kind, part));
            CREATE INDEX IF NOT EXISTS documents_by_kind ON documents (kind);
            CREATE TABLE IF NOT EXISTS answers (
                session TEXT NOT NULL, message INTEGER NOT NULL, body BLOB NOT NULL, PRIMARY KEY (session, message));
            """).ExecuteNonQuery();
        read = Command("SELECT body FROM documents WHERE kind = $1 AND owner = $2 AND part = $3");
        readAll = Command("SELECT owner, part, body FROM documents WHERE kind = $1");
        write = Command("""
            INSERT INTO documents (kind, owner, part, body) VALUES ($1, $2, $3, $4)
            ON CONFLICT (owner, kind, part) DO UPDATE SET body = excluded.body
            """);
        remove = Command("DELETE FROM documents WHERE kind = $1 AND owner = $2 AND part = $3");
        removeOwner = Command("DELETE FROM documents WHERE owner = $1");
        readAnswer = Command("SELECT body FROM answers WHERE session = $1 AND message = $2");
        writeAnswer = Command("INSERT OR REPLACE INTO answers (session, message, body) VALUES ($1, $2, $3)");
        forgetAnswers = Command("DELETE FROM answers WHERE session = $1 AND message <= $2");
    }

    public byte[]? Read(DocumentKey key) => Fill(read, key.Kind, key.Owner, key.Part).ExecuteScalar() as byte[];

    public IEnumerable<(DocumentKey Key, byte[] Body)> ReadAll(string kind)
    {
        using var reader = Fill(readAll, kind).ExecuteReader();
        while (reader.Read()) yield return (new DocumentKey(kind, reader.GetString(0), reader.GetString(1)), (byte[])reader[2]);
    }

    public byte[]? ReadAnswer(string session, int message) => Fill(readAnswer, session, message).ExecuteScalar() as byte[];

    /// <summary>Everything that <paramref name="changes"/> writes is on the disk when this returns, or none of it.</summary>
    public void Commit(Action changes)
    {
        using var transaction = connection.BeginTransaction();
        foreach (var command in (SqliteCommand[])[write, remove, removeOwner, writeAnswer, forgetAnswers])
            command.Transaction = transaction;
        changes();
        transaction.Commit();
    }

    public void Write(DocumentKey key, byte[] body) => Fill(write, key.Kind, key.Owner, key.Part, body).ExecuteNonQuery();
    public void Remove(DocumentKey key) => Fill(remove, key.Kind, key.Owner, key.Part).ExecuteNonQuery();
    public void RemoveOwner(string owner) => Fill(removeOwner, owner).ExecuteNonQuery();

    public void WriteAnswer(string session, int message, byte[] body, int kept)
    {
        Fill(writeAnswer, session, message, body).ExecuteNonQuery();
        Fill(forgetAnswers, session, message - kept).ExecuteNonQuery();
    }

    public void Dispose() => connection.Dispose();

    private SqliteCommand Command(string text)
    {
        var command = connection.CreateCommand();
        command.CommandText = text;
        return command;
    }

    private static SqliteCommand Fill(SqliteCommand command, params ReadOnlySpan<object> values)
    {
        for (var i = 0; i < values.Length; i++)
            if (command.Parameters.Count > i) command.Parameters[i].Value = values[i];
            else command.Parameters.AddWithValue($"${i + 1}", values[i]);
        return command;
    }
}
