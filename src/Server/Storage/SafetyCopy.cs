using System.Runtime.InteropServices;
using Halvorn.Fennic.Rules.Safekeeping;
using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Halvorn.Fennic.Server.Storage;

/// <summary>
/// Keeps a copy of the database from each sound start and end and every few minutes between, and puts it in the place of a damaged one.
/// What is damaged is set aside, never deleted.
/// </summary>
internal sealed class SafetyCopy(string file, TimeProvider time, ILogger<SafetyCopy> log)
{
    /// <summary>Beside an open database, and one whose server was killed: the latest changes, and the index of those.</summary>
    private const string Journal = "-wal", Index = "-shm";

    /// <summary>Beside a database that was changed when its server was killed, before it had the other journal: what to undo.</summary>
    private const string Undo = "-journal";

    private static readonly TimeSpan Interval = TimeSpan.FromMinutes(5);

    private readonly string copy = $"{file}.copy";
    private readonly Lock renewing = new();
    private long renewed = time.GetTimestamp();
    private volatile bool urgent;

    private enum State { Sound, Empty, Damaged }

    /// <summary>What <see cref="Recover"/> could not save.</summary>
    public Setback Setback { get; private set; }

    /// <summary>Leaves a database that can be opened, or none. A disk that fails is no damage: its error ends the start.</summary>
    /// <remarks>Nobody else may have the database open meanwhile.</remarks>
    public void Recover()
    {
        // A file that may only be read would be opened without a word, and fail at the first deed.
        if (File.Exists(file)) File.OpenHandle(file, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite).Dispose();
        var journalled = JournalledPages();
        var state = Examine(file);
        // Reading has made the index anew from what the journal really holds.
        var journalIsCut = JournalledPages() < journalled;
        if (state == State.Sound)
        {
            if (journalIsCut) Setback = Setback.LastDeeds;
            Copy();
        }
        else if (state == State.Damaged || journalled > 0 || File.Exists(copy)) Restore();
    }

    /// <summary>What is being stored is not to wait for the next regular copy.</summary>
    public void Hurry() => urgent = true;

    /// <summary>For the end of a message. Others are answered meanwhile: the copy is made of what was committed when it began.</summary>
    public void RenewIfDue()
    {
        if (!renewing.TryEnter()) return;
        try
        {
            if (!urgent && time.GetElapsedTime(renewed) < Interval) return;
            (urgent, renewed) = (false, time.GetTimestamp());
            Renew();
        }
        finally { renewing.Exit(); }
    }

    /// <summary>The copy gets all that has happened since the last one.</summary>
    public void Renew() => Try(() =>
    {
        if (Examine(file) == State.Sound) Copy();
    });

    private void Restore()
    {
        var sound = Examine(copy) == State.Sound;
        SetAside(file, Journal, Index, Undo, "");
        if (sound) Replace(file, draft => File.Copy(copy, draft));
        else SetAside(copy, "");
        Setback = sound ? Setback.LastDeeds : Setback.WholeZoo;
        log.LogWarning("{File} was damaged. {Outcome}", file, sound ? "Its copy has taken its place." : "There is no sound copy.");
    }

    /// <summary>If nobody else has the file open, closing also moves the journal into it: it is then as new as its copy.</summary>
    private void Copy() => Try(() => Replace(copy, draft =>
    {
        using var connection = Open(file, SqliteOpenMode.ReadWrite);
        using var command = new SqliteCommand("VACUUM INTO $1", connection) { Parameters = { new("$1", draft) } };
        command.ExecuteNonQuery();
    }));

    /// <summary>A disk that has no room for a new copy may still have enough to play.</summary>
    private void Try(Action copying)
    {
        try { copying(); }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            log.LogWarning("The copy of {File} stays as it was: {Reason}", file, error.Message);
        }
    }

    private void SetAside(string path, params ReadOnlySpan<string> endings)
    {
        var name = $"{path}.damaged-{time.GetUtcNow():yyyyMMdd-HHmmss}";
        var aside = name;
        for (var number = 2; File.Exists(aside); number++) aside = $"{name}-{number}";
        foreach (var ending in endings)
            if (File.Exists(path + ending)) File.Move(path + ending, aside + ending, overwrite: true);
    }

    /// <summary>How many pages the journal has, by its index: that begins with its header twice, and the header with its version.</summary>
    private uint JournalledPages()
    {
        const int header = 48, version = 3007000, pages = 16;
        var index = File.Exists(file + Index) ? File.ReadAllBytes(file + Index).AsSpan() : [];
        return index.Length >= 2 * header && index[..header].SequenceEqual(index[header..(2 * header)])
            && MemoryMarshal.Read<int>(index) == version ? MemoryMarshal.Read<uint>(index[pages..]) : 0;
    }

    private static State Examine(string path)
    {
        if (new FileInfo(path) is not { Exists: true, Length: > 0 }) return State.Empty;
        try
        {
            // Who may only read can't undo what is half done.
            using var connection = Open(path, File.Exists(path + Undo) ? SqliteOpenMode.ReadWrite : SqliteOpenMode.ReadOnly);
            if (Ask("PRAGMA integrity_check(1)") is not "ok") return State.Damaged;
            if (Ask("SELECT 1 FROM sqlite_schema") is null) return State.Empty;
            return Ask("SELECT 1 FROM documents WHERE NOT json_valid(CAST(body AS TEXT))") is null ? State.Sound : State.Damaged;

            object? Ask(string question)
            {
                using var command = new SqliteCommand(question, connection);
                return command.ExecuteScalar();
            }
        }
        catch (SqliteException error) when (error.SqliteErrorCode is SQLITE_CORRUPT or SQLITE_NOTADB or SQLITE_ERROR)
        {
            return State.Damaged;
        }
    }

    /// <summary>The new file is whole and on the disk before it gets its name.</summary>
    private static void Replace(string path, Action<string> write)
    {
        var draft = $"{path}.new";
        try
        {
            File.Delete(draft);
            write(draft);
            using (var written = File.OpenHandle(draft, FileMode.Open, FileAccess.ReadWrite)) RandomAccess.FlushToDisk(written);
            File.Move(draft, path, overwrite: true);
        }
        finally { File.Delete(draft); }
    }

    private static SqliteConnection Open(string path, SqliteOpenMode mode)
    {
        var settings = new SqliteConnectionStringBuilder { DataSource = path, Mode = mode, Pooling = false };
        var connection = new SqliteConnection(settings.ToString());
        connection.Open();
        return connection;
    }
}
