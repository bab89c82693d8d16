using Microsoft.Data.Sqlite;

namespace Halvorn.Fennic.Server.Storage;

/// <summary>
/// The file that keeps everything: documents by kind, owner and part, and the last answers of each session. What is committed has reached
/// the disk. Only one caller at a time.
/// </summary>
internal sealed class Database : IDisposable
{
    /// <summary>The file's version is how many of these it has been through. Add to the end, and never change one.</summary>
    private static readonly string[] Steps =
    [
        // The first files had these tables, but no version.
        """
        CREATE TABLE IF NOT EXISTS documents (
            kind TEXT NOT NULL, owner TEXT NOT NULL, part TEXT NOT NULL, body BLOB NOT NULL, PRIMARY KEY (owner, kind, part));
        CREATE INDEX IF NOT EXISTS documents_by_kind ON documents (kind);
        CREATE TABLE IF NOT EXISTS answers (
            session TEXT NOT NULL, message INTEGER NOT NULL, body BLOB NOT NULL, PRIMARY KEY (session, message));
        """,
        """
        CREATE TABLE versions (kind TEXT NOT NULL PRIMARY KEY, version INTEGER NOT NULL);
        DELETE FROM answers WHERE session NOT IN (SELECT owner FROM documents WHERE kind = 'Session');
        """,
        // A session's answers lie side by side and need no index: a message then changes one page of them, not three.
        """
        ALTER TABLE answers RENAME TO former;
        CREATE TABLE answers (
            session TEXT NOT NULL, message INTEGER NOT NULL, body BLOB NOT NULL, PRIMARY KEY (session, message)) WITHOUT ROWID;
        INSERT INTO answers SELECT session, message, body FROM former;
        DROP TABLE former;
        """,
        """
        CREATE TABLE listings (
            kind TEXT NOT NULL, part TEXT NOT NULL, owner TEXT NOT NULL, score INTEGER NOT NULL, name TEXT NOT NULL, language TEXT NOT NULL,
            places INTEGER NOT NULL, open INTEGER NOT NULL, PRIMARY KEY (kind, part, owner)) WITHOUT ROWID;
        CREATE INDEX listings_by_score ON listings (kind, part, score DESC, owner);
        CREATE INDEX listings_by_owner ON listings (owner);
        """,
    ];

    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> prepared = [];
    private SqliteTransaction? transaction;

    /// <exception cref="InvalidDataException">A later version of the game has written the file.</exception>
    public Database(string file)
    {
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        try
        {
            connection.Open();
            Run("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL");
            var version = (int)(long)Command("PRAGMA user_version").ExecuteScalar()!;
            if (version > Steps.Length) throw new InvalidDataException($"A later version of the game has written {file}.");
            if (version < Steps.Length) Commit(() => Run($"{string.Concat(Steps[version..])} PRAGMA user_version = {Steps.Length}"));
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public byte[]? Read(DocumentKey key) =>
        Command("SELECT body FROM documents WHERE kind = $1 AND owner = $2 AND part = $3", key.Kind, key.Owner, key.Part)
            .ExecuteScalar() as byte[];

    public List<(DocumentKey Key, byte[] Body)> ReadAll(string kind) =>
        Rows(Command("SELECT kind, owner, part, body FROM documents WHERE kind = $1", kind), DocumentOf);

    public List<(DocumentKey Key, byte[] Body)> ReadAll() => Rows(Command("SELECT kind, owner, part, body FROM documents"), DocumentOf);

    /// <summary>The version of each kind of document that has left the first behind.</summary>
    public Dictionary<string, int> ReadVersions() =>
        Rows(Command("SELECT kind, version FROM versions"), row => (row.GetString(0), row.GetInt32(1))).ToDictionary();

    /// <returns>None if the message has never come, and nothing in it if it has but the answer was forgotten.</returns>
    public byte[]? ReadAnswer(string session, int message) =>
        Command("SELECT body FROM answers WHERE session = $1 AND message = $2", session, message).ExecuteScalar() as byte[];

    /// <summary>Everything that <paramref name="changes"/> writes is on the disk when this returns, or none of it.</summary>
    public T Commit<T>(Func<T> changes)
    {
        using var begun = transaction = connection.BeginTransaction();
        try
        {
            var result = changes();
            begun.Commit();
            return result;
        }
        finally { transaction = null; }
    }

    public void Commit(Action changes) => Commit(() =>
    {
        changes();
        return true;
    });

    public void Write(DocumentKey key, byte[] body) => Run("""
        INSERT INTO documents (kind, owner, part, body) VALUES ($1, $2, $3, $4)
        ON CONFLICT (owner, kind, part) DO UPDATE SET body = excluded.body
        """, key.Kind, key.Owner, key.Part, body);

    public void Remove(DocumentKey key) => Run("""
        DELETE FROM documents WHERE kind = $1 AND owner = $2 AND part = $3;
        DELETE FROM listings WHERE kind = $1 AND owner = $2 AND part = $3
        """, key.Kind, key.Owner, key.Part);

    /// <summary>If the owner is a session, its answers go with it.</summary>
    public void RemoveOwner(string owner) => Run("""
        DELETE FROM documents WHERE owner = $1;
        DELETE FROM listings WHERE owner = $1;
        DELETE FROM answers WHERE session = $1
        """, owner);

    public void Write(DocumentKey key, Listing listing) => Run(
        "INSERT OR REPLACE INTO listings (kind, part, owner, score, name, language, places, open) VALUES ($1, $2, $3, $4, $5, $6, $7, $8)",
        key.Kind, key.Part, key.Owner, listing.Score, Listing.Fold(listing.Name), listing.Language, listing.Places, listing.IsOpen);

    public void WriteVersion(string kind, int version) =>
        Run("INSERT OR REPLACE INTO versions (kind, version) VALUES ($1, $2)", kind, version);

    public void WriteAnswer(string session, int message, byte[] body) =>
        Run("INSERT INTO answers (session, message, body) VALUES ($1, $2, $3)", session, message, body);

    /// <summary>Only as many answers of a session are kept. That the others were given is remembered.</summary>
    public void ForgetAnswers(string session, int kept) => Run("""
        UPDATE answers SET body = x'' WHERE session = $1 AND message = (
            SELECT message FROM answers WHERE session = $1 AND length(body) > 0 ORDER BY message DESC LIMIT 1 OFFSET $2)
        """, session, kept);

    public List<T> Read<T>(string query, Func<SqliteDataReader, T> read, params ReadOnlySpan<object> values) =>
        Rows(Command(query, values), read);

    public void Dispose()
    {
        foreach (var command in prepared.Values) command.Dispose();
        connection.Dispose();
    }

    private void Run(string text, params ReadOnlySpan<object> values) => Command(text, values).ExecuteNonQuery();

    private SqliteCommand Command(string text, params ReadOnlySpan<object> values)
    {
        if (!prepared.TryGetValue(text, out var command)) prepared[text] = command = new SqliteCommand(text, connection);
        command.Transaction = transaction;
        for (var i = 0; i < values.Length; i++)
            if (command.Parameters.Count > i) command.Parameters[i].Value = values[i];
            else command.Parameters.AddWithValue($"${i + 1}", values[i]);
        return command;
    }

    private static List<T> Rows<T>(SqliteCommand query, Func<SqliteDataReader, T> read)
    {
        using var reader = query.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(read(reader));
        return rows;
    }

    private static (DocumentKey, byte[]) DocumentOf(SqliteDataReader row) =>
        (new DocumentKey(row.GetString(0), row.GetString(1), row.GetString(2)), (byte[])row[3]);
}
