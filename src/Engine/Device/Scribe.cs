using System.Buffers;
using System.Text;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Engine.Device;

/// <summary>
/// Writes files that change again and again, beside the frames: a busy disk can take longer than many of them. Of what waits for it, only
/// the newest is written.
/// </summary>
public sealed class Scribe
{
    private readonly Clock clock = World.Current.Clock;
    private readonly Dictionary<string, Page> pages = [];

    /// <summary>Outlives a kill of the program a moment later, but perhaps no power cut.</summary>
    /// <param name="path">Only this user of the machine may read it.</param>
    /// <param name="content">If there is none, the file goes.</param>
    public void Write(string path, ReadOnlySpan<byte> content)
    {
        if (!pages.TryGetValue(path, out var page)) pages[path] = page = new(path);
        page.Write(content);
        if (clock.Steady) page.Finish();
    }

    /// <summary>The text that was written last, also if the disk had no room for it. None if there is no file.</summary>
    public string? Read(string path)
    {
        var page = pages.GetValueOrDefault(path);
        page?.Finish();
        return page?.Unwritten ?? (File.Exists(path) ? File.ReadAllText(path) : null);
    }

    /// <summary>Halts until all is written.</summary>
    public void Finish()
    {
        foreach (var page in pages.Values) page.Finish();
    }

    private sealed class Page(string path)
    {
        private readonly Lock turning = new();
        private ArrayBufferWriter<byte> next = new(), current = new();
        private bool waits, writes, failed;
        private Task writing = Task.CompletedTask;

        /// <summary>What the disk has not taken, once it is finished.</summary>
        public string? Unwritten => failed && current.WrittenCount > 0 ? Encoding.UTF8.GetString(current.WrittenSpan) : null;

        public void Write(ReadOnlySpan<byte> content)
        {
            lock (turning)
            {
                next.ResetWrittenCount();
                next.Write(content);
                waits = true;
                if (writes) return;
                writes = true;
                writing = Task.Run(WriteAll);
            }
        }

        public void Finish() => writing.Wait();

        private void WriteAll()
        {
            while (Turn())
            {
                failed = false;
                try
                {
                    if (current.WrittenCount > 0) SafeFile.Write(path, current.WrittenSpan, secret: true, flush: false);
                    else File.Delete(path);
                }
                catch (Exception error) when (error is IOException or UnauthorizedAccessException)
                {
                    failed = true;
                    Log.Warning($"{Path.GetFileName(path)} could not be written: {error.Message}");
                }
            }
        }

        private bool Turn()
        {
            lock (turning)
            {
                if (!waits) return writes = false;
                (current, next, waits) = (next, current, false);
                return true;
            }
        }
    }
}
