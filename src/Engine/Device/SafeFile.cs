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
        // All of it is written at once: that needs no buffer.
        var options = new FileStreamOptions { BufferSize = 0 };
        if (secret && !OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var file = Begin(path, options);
        file.Write(content);
        file.Flush(flushToDisk: flush);
        Finish(file, path);
    }

    /// <summary>For what is too large to be put together in memory first. It doesn't wait for the disk.</summary>
    /// <param name="write">May also read what it has written.</param>
    public static void Write(string path, Action<FileStream> write)
    {
        using var file = Begin(path, new());
        write(file);
        Finish(file, path);
    }

    private static FileStream Begin(string path, FileStreamOptions options)
    {
        var folder = Path.GetDirectoryName(Path.GetFullPath(path))!;
        if (!Directory.Exists(folder)) Directory.CreateDirectory(folder);
        (options.Mode, options.Access) = (FileMode.Create, FileAccess.ReadWrite);
        // Two programs may write the same file: each needs a new one of its own.
        return new($"{path}.{Environment.ProcessId}.new", options);
    }

    private static void Finish(FileStream file, string path)
    {
        // Some systems move no file that is open.
        file.Close();
        File.Move(file.Name, path, overwrite: true);
    }
}
