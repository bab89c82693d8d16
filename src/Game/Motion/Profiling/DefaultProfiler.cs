/*
 * Times nested scopes by a stack of open ones. Push finds or makes the Accu for the scope's path,
 * hangs it below its parent and notes the start; Pop takes the innermost and adds its time to the
 * readings. The dictionary keeps each Accu from pass to pass, so peaks and averages go on although
 * the root's children are cleared.
 */
using System.Globalization;

namespace Halvorn.Fennic.Motion.Profiling;

/// <summary>Keeps a tree of timed scopes; each scope at the top begins a new pass.</summary>
public sealed class DefaultProfiler(TimeProvider? time = null) : IProfiler
{
    public const long AVG_SAMPLE_COUNT = Readings.AVG_SAMPLE_COUNT;

    private readonly TimeProvider time = time ?? TimeProvider.System;
    private readonly Dictionary<string, Accu> accus = [];
    private readonly Accu root = new("ROOT");
    private readonly Stack<Accu> open = [];

    public IEnumerable<ProfileRecord> Records => [.. RecordsBelow(root, 0)];

    /// <summary>1234 reads "001 234".</summary>
    public static string MicrosecsToString(long microsecs)
    {
        var digits = microsecs.ToString("000000", CultureInfo.InvariantCulture);
        return digits.Insert(digits.Length - 3, " ");
    }

    public void Push(string tag)
    {
        if (!open.TryPeek(out var parent)) (parent = root).Children.Clear();

        // The whole path is the key, so one tag under two parents is measured apart.
        var path = $"{parent.Tag}/{tag}";
        if (!accus.TryGetValue(path, out var accu)) accus[path] = accu = new(path);
        if (!parent.Children.Contains(accu)) parent.Children.Add(accu);

        // Scopes below that are not entered again this time stay listed, but not as fresh.
        accu.MarkStale();
        (accu.Fresh, accu.StartTicks) = (true, time.GetTimestamp());
        open.Push(accu);
    }

    public double Pop()
    {
        // Profiling may be switched on in the middle of a scope.
        if (!open.TryPop(out var accu)) return -1;

        // Counted before Add, which begins to fade the sum at frame 101.
        accu.Readings.Frames++;
        accu.Readings.Add((double)(time.GetTimestamp() - accu.StartTicks) / time.TimestampFrequency * 1_000_000);
        return accu.Readings.Last;
    }

    public void ResetAll() => accus.Clear();

    private static IEnumerable<ProfileRecord> RecordsBelow(Accu parent, int depth) => parent.Children.SelectMany(accu =>
        RecordsBelow(accu, depth + 1).Prepend(
            new(accu.Fresh, depth, accu.Tag, accu.Readings.Last, accu.Readings.Peak, accu.Readings.Average)));

    private sealed class Accu(string tag)
    {
        /// <summary>
        /// A field and not a property, since Readings is a struct and Add would otherwise change a
        /// copy.
        /// </summary>
        public Readings Readings;

        public string Tag { get; } = tag;
        public List<Accu> Children { get; } = [];
        public bool Fresh { get; set; }
        public long StartTicks { get; set; }

        public void MarkStale()
        {
            Fresh = false;
            foreach (var child in Children) child.MarkStale();
        }
    }
}
