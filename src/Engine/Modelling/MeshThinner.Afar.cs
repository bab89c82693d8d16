using System.Numerics;
using System.Runtime.InteropServices;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Modelling;

/// <summary>From afar, only bulk and colour are seen: details go, or few stand for many.</summary>
internal sealed partial class MeshThinner
{
    /// <summary>How many triangles are kept, and how many details besides.</summary>
    private static readonly (int Triangles, int Details)[] Afar = [(70, 16), (40, 9)];

    /// <summary>What takes up less than this share of the view is a detail, and what takes up less than the other is as good as hidden.</summary>
    private const float Detail = 0.05f, Hidden = 0.001f;

    /// <summary>What remains of a detail, and of anything larger: a brick with fewer than twelve triangles is a wedge.</summary>
    private const int FewestOfDetail = 6, FewestOfBulk = 12;

    /// <summary>How differently a coarser mesh may look.</summary>
    private const float Noticeable = 0.22f;

    /// <summary>
    /// A detail in the colour of what it sits on simply goes. Of the others a few remain, and grow to make up for the rest: a bed of tulips is
    /// as red as it was.
    /// </summary>
    private void DropDetails(int most)
    {
        Look();
        var bulk = pieces.Where(static piece => piece.Seen >= Detail).Select(piece => (Shade: ShadeOf(piece), Bounds: BoundsOf(piece))).ToList();
        var details = new List<Piece>();
        foreach (var piece in pieces.Where(static piece => piece.Seen < Detail && piece.Triangles.Count > 0))
            if (piece.Seen < Hidden || bulk.Exists(large => Blends(piece, large.Shade, large.Bounds))) Drop(piece);
            else details.Add(piece);

        if (details.Count > most) Gather(details, most);
        Loosen();
    }

    /// <summary>Finds out how much is seen of each piece.</summary>
    private void Look()
    {
        int[] kept = [.. Enumerable.Range(0, gone.Length).Where(triangle => !gone[triangle])];
        var glance = new Glance([.. vertices], [.. kept.SelectMany(triangle => corners[(triangle * 3)..(triangle * 3 + 3)])], BoundsOf(kept), 24);
        float all = Math.Max(glance.Seen.Sum(), 1);
        foreach (var piece in pieces) piece.Seen = 0;
        foreach (var (triangle, seen) in kept.Zip(glance.Seen)) pieces[pieceOf[Point(triangle, 0)]].Seen += seen / all;
    }

    private bool Blends(Piece detail, Vector3 shade, Bounds bounds) =>
        Vector3.Distance(ShadeOf(detail), shade) < 0.08f && bounds.Join(BoundsOf(detail).Middle) == bounds;

    /// <summary>Lets a few details stand for all. Each colour keeps its share.</summary>
    private void Gather(List<Piece> details, int most)
    {
        var (share, sum) = (details.Sum(static detail => detail.Seen) / most, 0f);
        foreach (var detail in details.OrderBy(detail => Vector3.Dot(Vector3.Round(ShadeOf(detail) * 5), new(1, 8, 64))))
        {
            var before = sum;
            sum += detail.Seen;
            if (MathF.Round(before / share) == MathF.Round(sum / share)) Drop(detail);
            else Grow(detail, MathF.Sqrt(Math.Clamp(share / detail.Seen, 1, 3)));
        }
    }

    private void Drop(Piece piece)
    {
        foreach (var triangle in piece.Triangles)
        {
            gone[triangle] = true;
            for (var i = 0; i < 3; i++) around[Point(triangle, i)].Remove(triangle);
        }
        piece.Triangles.Clear();
    }

    private void Grow(Piece piece, float size)
    {
        var middle = BoundsOf(piece).Middle;
        foreach (var point in piece.Triangles.SelectMany(triangle => Enumerable.Range(0, 3).Select(i => Point(triangle, i))).Distinct())
            (points[point], bends[point]) = (middle + (points[point] - middle) * size, default);
        foreach (var triangle in piece.Triangles)
        {
            var bend = Quadric.Of(At(triangle, 0), At(triangle, 1), At(triangle, 2));
            for (var i = 0; i < 3; i++)
            {
                bends[Point(triangle, i)] += bend;
                ref var corner = ref CollectionsMarshal.AsSpan(vertices)[corners[triangle * 3 + i]];
                corner = corner with { Position = At(triangle, i) };
            }
        }
    }

    /// <summary>Lets details shrink further, and gives another chance to merges that were refused for their sake.</summary>
    private void Loosen()
    {
        left = 0;
        foreach (var piece in pieces)
        {
            var isDetail = piece.Seen < Detail;
            piece.Spare = Math.Max(piece.Triangles.Count - (isDetail ? FewestOfDetail : FewestOfBulk), 0);
            left += isDetail ? piece.Spare : piece.Triangles.Count;
        }
        merges.Clear();
        OfferAll();
    }

    private Bounds BoundsOf(Piece piece) => BoundsOf(piece.Triangles);

    private Bounds BoundsOf(IEnumerable<int> triangles) =>
        triangles.Aggregate(Bounds.Empty, (bounds, triangle) => bounds.Join(At(triangle, 0)).Join(At(triangle, 1)).Join(At(triangle, 2)));

    private Vector3 ShadeOf(Piece piece) =>
        piece.Triangles.Aggregate(Vector3.Zero, (sum, triangle) => sum + vertices[corners[triangle * 3]].Shade) / piece.Triangles.Count;
}
