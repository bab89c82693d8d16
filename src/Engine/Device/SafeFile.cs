namespace Halvorn.Engine.Device;

/// <summary>Writes files so that a kill at any moment leaves either the old content or the new one.</summary>
public static class SafeFile
{
    /// <param name="path">The folders on the way are made if they are missing.</param>
    /// <param name="content">Takes the place of what is there.</param>
    /// <param name="secret">Only this user of the machine may read it.</param>
    /// <param name="flush">Waits until it has reached the disk. Otherwise it outlives a kill of the program, but perhaps no power cut.</param>
    public static void Write(string path, ReadOnlySpan<byte> content, bool secret = false, bool flush = true)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        // Two programs may write the same file: each needs a new one of its own.
        var fresh = $"{path}.{Environment.ProcessId}.new";
        // All of it is written at once: that needs no buffer.
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, BufferSize = 0 };
        if (secret && !OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var file = new FileStream(fresh, options))
        {
            file.Write(content);
            file.Flush(flushToDisk: flush);
        }
        File.Move(fresh, path, overwrite: true);
    }
}
