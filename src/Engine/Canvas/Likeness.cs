using SkiaSharp;

namespace Halvorn.Engine.Canvas;

/// <summary>One picture of all elements that look the same: hundreds of pins need a few, and what shows one picture is drawn at once.</summary>
internal sealed class Likeness
{
    private readonly Dictionary<Looks, Likeness> all;
    private readonly Looks looks;
    private int users;

    private Likeness(Dictionary<Looks, Likeness> all, Looks looks, SKImage picture) => (this.all, this.looks, Picture) = (all, looks, picture);

    public SKImage Picture { get; }

    /// <summary>Whoever gets it has to let go of it.</summary>
    /// <param name="looks">All that the picture depends on.</param>
    /// <param name="paint">Makes it if there is none; it may fail.</param>
    public static Likeness? Of(Dictionary<Looks, Likeness> all, List<object?> looks, Func<SKImage?> paint)
    {
        var key = new Looks(looks);
        if (!all.TryGetValue(key, out var known))
        {
            if (paint() is not { } picture) return null;
            all[key] = known = new Likeness(all, key, picture);
        }
        known.users++;
        return known;
    }

    public void LetGo()
    {
        if (--users > 0) return;
        all.Remove(looks);
        Picture.Dispose();
    }

    /// <summary>Equal if all parts are.</summary>
    internal readonly struct Looks(List<object?> parts) : IEquatable<Looks>
    {
        private readonly List<object?> parts = parts;

        public bool Equals(Looks other) => parts.SequenceEqual(other.parts);

        public override bool Equals(object? other) => other is Looks looks && Equals(looks);

        public override int GetHashCode()
        {
            var hash = new HashCode();
            foreach (var part in parts) hash.Add(part);
            return hash.ToHashCode();
        }
    }
}
