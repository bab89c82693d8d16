using SkiaSharp;

namespace Halvorn.Engine.Canvas;

/// <summary>One picture of all elements that look the same: hundreds of pins need a few, and what shows one picture is drawn at once.</summary>
internal sealed class Likeness
{
    private readonly Dictionary<Description, Likeness> all;
    private readonly Description looks;
    private int users;

    private Likeness(Dictionary<Description, Likeness> all, Description looks, SKImage picture) =>
        (this.all, this.looks, Picture) = (all, looks, picture);

    public SKImage Picture { get; }

    /// <summary>Finds what others show already. Whoever gets it has to let go of it.</summary>
    public static Likeness? Find(Dictionary<Description, Likeness> all, Description looks)
    {
        if (!all.TryGetValue(looks, out var known)) return null;
        known.users++;
        return known;
    }

    /// <summary>Keeps a new picture for all who will look like it. Whoever has painted it has to let go of it, too.</summary>
    public static Likeness Keep(Dictionary<Description, Likeness> all, Description looks, SKImage picture) =>
        all[looks] = new Likeness(all, looks, picture) { users = 1 };

    public void LetGo()
    {
        if (--users > 0) return;
        all.Remove(looks);
        Picture.Dispose();
    }
}
