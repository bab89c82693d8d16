namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>Divides the ground into patches and remembers in which of them something has changed.</summary>
/// <param name="reach">How far beyond a cell its change is seen.</param>
internal sealed class PatchGrid(int width, int depth, int reach)
{
    private const int Size = 16;

    private readonly int across = (width + Size - 1) / Size, along = (depth + Size - 1) / Size;
    private readonly HashSet<int> changed = [];

    public IEnumerable<Patch> All => Enumerable.Range(0, across * along).Select(number => this[number]);

    public Patch this[int number]
    {
        get
        {
            var (x, z) = (number % across * Size, number / across * Size);
            return new Patch(number, x, z, Math.Min(Size, width - x), Math.Min(Size, depth - z));
        }
    }

    public void Change(int x, int z)
    {
        for (var j = Math.Max(z - reach, 0) / Size; j <= Math.Min((z + reach) / Size, along - 1); j++)
        for (var i = Math.Max(x - reach, 0) / Size; i <= Math.Min((x + reach) / Size, across - 1); i++)
            changed.Add(i + j * across);
    }

    /// <summary>Hands over what has changed and begins anew.</summary>
    public Patch[] TakeChanged()
    {
        if (changed.Count == 0) return [];
        Patch[] taken = [.. changed.Select(number => this[number])];
        changed.Clear();
        return taken;
    }
}
