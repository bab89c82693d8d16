using System.Numerics;

namespace Halvorn.Engine.Modelling;

/// <summary>
/// Takes triangles out of a mesh where they are missed least, for a thing that is seen from afar. Corners that remain stay as they are,
/// with their paint and their bones.
/// </summary>
internal sealed partial class MeshThinner
{
    /// <summary>What is made of boards and bricks has no shape left below this, and little is gained.</summary>
    private const int Fewest = 70;

    /// <summary>
    /// What remains of each piece that has at least this share of the surface. The colour of a blossom would be missed, that of an eye not.
    /// </summary>
    private const int FewestOfPiece = 8;
    private const float Noticed = 0.006f;

    /// <summary>A mesh that keeps more than this share of the finer one is not worth its memory.</summary>
    private const float Worthwhile = 0.75f;

    /// <summary>Corners at one place are one point, whatever their paint.</summary>
    private readonly List<int> pointOf;
    private readonly List<Corner> vertices;
    private readonly Vector3[] points, shades;
    private readonly Quadric[] bends;
    private readonly List<int>[] around;

    private readonly int[] corners;
    private readonly bool[] gone;
    private readonly int[] changes;
    private readonly List<int> looks = [];
    private readonly PriorityQueue<(int From, int To, int Changes), float> merges = new();

    private readonly List<Piece> pieces = [];
    private readonly int[] pieceOf;

    /// <summary>How many triangles there are, without those that have to stay in their pieces.</summary>
    private int left;

    private MeshThinner(Mesh mesh)
    {
        vertices = [.. mesh.Corners];
        (pointOf, points) = Weld(mesh.Corners);
        shades = new Vector3[points.Length];
        for (var i = 0; i < vertices.Count; i++) shades[pointOf[i]] = vertices[i].Shade;
        (bends, changes, around) = (new Quadric[points.Length], new int[points.Length], new List<int>[points.Length]);
        for (var i = 0; i < points.Length; i++) around[i] = [];
        corners = [.. mesh.Triangles.Chunk(3).Where(HasThreePoints).SelectMany(triangle => triangle)];
        gone = new bool[corners.Length / 3];
        left = gone.Length;

        for (var triangle = 0; triangle < gone.Length; triangle++)
        {
            var bend = Quadric.Of(At(triangle, 0), At(triangle, 1), At(triangle, 2));
            for (var i = 0; i < 3; i++)
            {
                var point = Point(triangle, i);
                around[point].Add(triangle);
                bends[point] += bend;
            }
        }
        HoldEdges();
        pieceOf = FindPieces();
        OfferAll();
    }

    /// <summary>
    /// The mesh, with coarser ones behind it: some that keep these shares of its triangles, the largest share first, and some for views from
    /// afar.
    /// </summary>
    public static Mesh Layer(Mesh mesh, params ReadOnlySpan<float> shares)
    {
        var thinner = new MeshThinner(mesh);
        var layers = new List<(Corner[] Corners, int[] Triangles)> { (mesh.Corners, mesh.Triangles) };
        var all = thinner.left;
        foreach (var share in shares) Add(thinner.Thin(Math.Max((int)(all * share), Fewest)));
        foreach (var (triangles, details) in Afar)
        {
            thinner.DropDetails(details);
            var layer = thinner.Thin(triangles);
            if (Glance.Difference(mesh, layer) < Noticeable) Add(layer);
        }

        Mesh? coarser = null;
        for (var i = layers.Count - 1; i >= 0; i--) coarser = new Mesh(mesh, layers[i].Corners, layers[i].Triangles, coarser);
        return coarser!;

        void Add((Corner[] Corners, int[] Triangles) layer)
        {
            if (layer.Triangles.Length < layers[^1].Triangles.Length * Worthwhile) layers.Add(layer);
        }
    }

    /// <summary>What remains of the mesh when at most so many triangles are left that can go.</summary>
    private (Corner[], int[]) Thin(int wanted)
    {
        while (left > wanted && merges.TryDequeue(out var merge, out _))
            if (merge.Changes == changes[merge.From] + changes[merge.To] && pieces[pieceOf[merge.From]].Spare > 0 && !Folds(merge.From, merge.To))
                Merge(merge.From, merge.To);
        return Collect();
    }

    private bool HasThreePoints(int[] triangle) =>
        pointOf[triangle[0]] != pointOf[triangle[1]] && pointOf[triangle[1]] != pointOf[triangle[2]] && pointOf[triangle[2]] != pointOf[triangle[0]];

    private int Point(int triangle, int corner) => pointOf[corners[triangle * 3 + corner]];
    private Vector3 At(int triangle, int corner) => points[Point(triangle, corner)];

    /// <summary>
    /// Puts walls across faces where they end: at the open end of a pipe and at the edges of a brick. Without them a thin brick could shrink
    /// along its length, since only its small ends would be harmed.
    /// </summary>
    private void HoldEdges()
    {
        var facing = new Dictionary<(int, int), Vector3>(corners.Length);
        for (var triangle = 0; triangle < gone.Length; triangle++)
        {
            var normal = Vector3.Normalize(Vector3.Cross(At(triangle, 1) - At(triangle, 0), At(triangle, 2) - At(triangle, 0)));
            for (var i = 0; i < 3; i++) facing[(Point(triangle, i), Point(triangle, (i + 1) % 3))] = normal;
        }
        foreach (var ((from, to), normal) in facing)
        {
            if (facing.TryGetValue((to, from), out var beside) && Vector3.Dot(normal, beside) > 0.5f) continue;
            var wall = Quadric.Of(points[from], points[to], points[from] + normal * Vector3.Distance(points[from], points[to]));
            bends[from] += wall;
            bends[to] += wall;
        }
    }

    /// <summary>Numbers the parts that hang together, point by point, and decides how much of each may go.</summary>
    private int[] FindPieces()
    {
        const int None = -1;
        var numbers = new int[points.Length];
        Array.Fill(numbers, None);
        var surface = Enumerable.Range(0, gone.Length).Sum(Area);
        var open = new Stack<int>();
        for (var start = 0; start < numbers.Length; start++)
        {
            if (numbers[start] != None) continue;
            var triangles = new HashSet<int>();
            Reach(start);
            while (open.TryPop(out var point))
                foreach (var triangle in around[point])
                    if (triangles.Add(triangle))
                        for (var i = 0; i < 3; i++) Reach(Point(triangle, i));

            var kept = triangles.Sum(Area) > surface * Noticed ? Math.Min(triangles.Count, FewestOfPiece) : 0;
            pieces.Add(new Piece(triangles) { Spare = triangles.Count - kept });
            left -= kept;
        }
        return numbers;

        void Reach(int point)
        {
            if (numbers[point] != None) return;
            numbers[point] = pieces.Count;
            open.Push(point);
        }
    }

    private float Area(int triangle) =>
        Vector3.Cross(At(triangle, 1) - At(triangle, 0), At(triangle, 2) - At(triangle, 0)).Length();

    /// <summary>Proposes all merges that there are.</summary>
    private void OfferAll()
    {
        for (var triangle = 0; triangle < gone.Length; triangle++)
            for (var i = 0; i < 3 && !gone[triangle]; i++) Offer(Point(triangle, i), Point(triangle, (i + 1) % 3));
    }

    /// <summary>Proposes to move one of two neighbours onto the other, whichever harms the shape less.</summary>
    private void Offer(int one, int other)
    {
        var bend = bends[one] + bends[other];
        var (toOther, toOne) = (bend.ErrorAt(points[other]), bend.ErrorAt(points[one]));
        // Where paints meet they shall go on meeting. Between equal harms the shorter way is better; it keeps flat faces even.
        var far = Vector3.DistanceSquared(points[one], points[other]) * (1e-5f + 0.004f * Vector3.DistanceSquared(shades[one], shades[other]));
        var seen = changes[one] + changes[other];
        if (toOther <= toOne) merges.Enqueue((one, other, seen), toOther + far);
        else merges.Enqueue((other, one, seen), toOne + far);
    }

    /// <summary>Whether a triangle would turn over.</summary>
    private bool Folds(int from, int to)
    {
        foreach (var triangle in around[from])
        {
            if (Point(triangle, 0) == to || Point(triangle, 1) == to || Point(triangle, 2) == to) continue;
            var (a, b, c) = (At(triangle, 0), At(triangle, 1), At(triangle, 2));
            var before = Vector3.Cross(b - a, c - a);
            if (Point(triangle, 0) == from) a = points[to];
            if (Point(triangle, 1) == from) b = points[to];
            if (Point(triangle, 2) == from) c = points[to];
            var after = Vector3.Cross(b - a, c - a);
            if (Vector3.Dot(before, after) < 0.25f * before.Length() * after.Length()) return true;
        }
        return false;
    }

    private void Merge(int from, int to)
    {
        looks.Clear();
        foreach (var triangle in around[to])
            for (var i = 0; i < 3; i++)
                if (Point(triangle, i) == to) looks.Add(corners[triangle * 3 + i]);

        foreach (var triangle in around[from])
        {
            if (Point(triangle, 0) == to || Point(triangle, 1) == to || Point(triangle, 2) == to)
            {
                gone[triangle] = true;
                left--;
                pieces[pieceOf[to]].Spare--;
                pieces[pieceOf[to]].Triangles.Remove(triangle);
                for (var i = 0; i < 3; i++)
                    if (Point(triangle, i) != from) around[Point(triangle, i)].Remove(triangle);
                continue;
            }
            for (var i = 0; i < 3; i++)
                if (Point(triangle, i) == from) corners[triangle * 3 + i] = Moved(corners[triangle * 3 + i], to);
            around[to].Add(triangle);
        }
        around[from].Clear();
        bends[to] += bends[from];
        changes[from]++;
        changes[to]++;
        foreach (var triangle in around[to])
            for (var i = 0; i < 3; i++)
                if (Point(triangle, i) is var beside && beside != to) Offer(to, beside);
    }

    /// <summary>
    /// The corner at the point where one goes that looks most like it. If none looks the same way, it goes there itself, or a roof would get
    /// the shade of a wall.
    /// </summary>
    private int Moved(int corner, int to)
    {
        var wanted = vertices[corner];
        var (best, nearest) = (corner, float.MaxValue);
        foreach (var look in looks)
        {
            var distance = Vector3.DistanceSquared(vertices[look].Normal, wanted.Normal)
                + 4 * Vector3.DistanceSquared(vertices[look].Shade, wanted.Shade);
            if (distance < nearest) (best, nearest) = (look, distance);
        }
        if (Vector3.Dot(vertices[best].Normal, wanted.Normal) > 0.5f) return best;
        vertices.Add(wanted with { Position = points[to] });
        pointOf.Add(to);
        looks.Add(vertices.Count - 1);
        return vertices.Count - 1;
    }

    private (Corner[], int[]) Collect()
    {
        var places = new Dictionary<int, int>();
        var (kept, triangles) = (new List<Corner>(), new List<int>());
        for (var i = 0; i < corners.Length; i++)
        {
            if (gone[i / 3]) continue;
            if (!places.TryGetValue(corners[i], out var place))
            {
                places[corners[i]] = place = kept.Count;
                kept.Add(vertices[corners[i]]);
            }
            triangles.Add(place);
        }
        return ([.. kept], [.. triangles]);
    }

    private static (List<int> PointOf, Vector3[] Points) Weld(Corner[] corners)
    {
        var known = new Dictionary<Vector3, int>(corners.Length);
        var points = new List<Vector3>(corners.Length);
        var pointOf = new int[corners.Length];
        for (var i = 0; i < corners.Length; i++)
        {
            // Where a round thing closes, its first and last corners differ by a hair.
            var at = Vector3.Round(corners[i].Position * 5000);
            if (!known.TryGetValue(at, out pointOf[i]))
            {
                known[at] = pointOf[i] = points.Count;
                points.Add(corners[i].Position);
            }
        }
        return ([.. pointOf], [.. points]);
    }

    /// <summary>A part that hangs together.</summary>
    private sealed class Piece(HashSet<int> triangles)
    {
        public HashSet<int> Triangles => triangles;

        /// <summary>How many of them can go.</summary>
        public int Spare { get; set; }

        /// <summary>Its share of what is seen of the mesh.</summary>
        public float Seen { get; set; }
    }

    /// <summary>Sums up how far a place is from many planes, squared and weighted by the size of the triangles that lie in them.</summary>
    private readonly record struct Quadric(Vector3 Squares, Vector3 Mixed, Vector3 Linear, float Constant)
    {
        public static Quadric Of(Vector3 a, Vector3 b, Vector3 c)
        {
            var normal = Vector3.Cross(b - a, c - a);
            var area = normal.Length();
            if (area < 1e-12f) return default;
            normal /= area;
            var far = -Vector3.Dot(normal, a);
            return new Quadric(
                normal * normal * area, new Vector3(normal.X * normal.Y, normal.Y * normal.Z, normal.Z * normal.X) * area,
                normal * far * area, far * far * area);
        }

        public float ErrorAt(Vector3 point) => MathF.Abs(
            Vector3.Dot(Squares, point * point) + 2 * Vector3.Dot(Mixed, new Vector3(point.X * point.Y, point.Y * point.Z, point.Z * point.X))
            + 2 * Vector3.Dot(Linear, point) + Constant);

        public static Quadric operator +(Quadric one, Quadric other) =>
            new(one.Squares + other.Squares, one.Mixed + other.Mixed, one.Linear + other.Linear, one.Constant + other.Constant);
    }
}
