namespace Marvet.FileProvider;

/// <summary>What a file is opened for.</summary>
public enum AccessMode
{
    Read = 0,
    WriteTruncate = 1,
    WriteAppend = 2,
    ReadWrite = 3,
}
