using Halvorn.Fennic.Rules.Safekeeping;
using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Halvorn.Fennic.Server.Storage;

/// <summary>Tells what the system's errors say about the disk. Windows numbers them in a way of its own.</summary>
internal static class Disk
{
    private const int Windows = unchecked((int)0x80070000);

    /// <returns>A <see cref="DiskTrouble"/>, or none if the error is of another kind.</returns>
    public static string? TroubleOf(Exception error) => error switch
    {
        SqliteException { SqliteErrorCode: SQLITE_FULL } or SqliteException { SqliteExtendedErrorCode: SQLITE_IOERR_SHMSIZE } =>
            DiskTrouble.Full,
        SqliteException { SqliteErrorCode: SQLITE_READONLY or SQLITE_CANTOPEN or SQLITE_IOERR or SQLITE_PERM } => DiskTrouble.Unwritable,
        IOException { HResult: 28 or (Windows | 112) } => DiskTrouble.Full,
        IOException { HResult: 30 or (Windows | 19) } or UnauthorizedAccessException => DiskTrouble.Unwritable,
        _ => null,
    };

    /// <summary>Another program holds the file.</summary>
    public static bool IsTaken(Exception error) => error is IOException { HResult: 11 or 35 or (Windows | 32) };
}
