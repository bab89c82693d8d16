namespace Halvorn.Engine.Audio;

/// <summary>Reads pages of sounds on a thread of its own, so that whoever mixes them never waits for a disk.</summary>
internal static class PageReader
{
    private static readonly Queue<Page> Wanted = [];
    private static bool reading;

    static PageReader() => new Thread(Work) { Name = nameof(PageReader), IsBackground = true }.Start();

    public static void Ask(Page page)
    {
        lock (Wanted)
        {
            Wanted.Enqueue(page);
            Monitor.PulseAll(Wanted);
        }
    }

    /// <summary>Halts until there is nothing left to read.</summary>
    public static void CatchUp()
    {
        lock (Wanted)
            while (reading || Wanted.Count > 0) Monitor.Wait(Wanted);
    }

    private static void Work()
    {
        while (true)
        {
            Page? page;
            lock (Wanted)
            {
                reading = false;
                Monitor.PulseAll(Wanted);
                while (!Wanted.TryDequeue(out page)) Monitor.Wait(Wanted);
                reading = true;
            }
            page.Read();
        }
    }
}
