using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>The models that one camera, or the sun, sees in this frame: which mesh at which of the frame's places.</summary>
internal sealed class ModelPass
{
    /// <summary>What is smaller than this many pixels is left out.</summary>
    private const float Smallest = 1.2f, SmallestAiry = 5;

    /// <summary>Who moves gets this many times the triangles: ears, horns and eyes are the first to go from a coarse mesh.</summary>
    private const float FinerPosed = 2.5f;

    /// <summary>Where more of them are in sight than this, nobody looks at each so closely, and they share the triangles of so many.</summary>
    private const int Crowd = 80;

    private static readonly List<int> First = [0];

    private readonly List<int>[] chosen = [[], [], [], [], [], []];
    private readonly HashSet<(Traits, Pattern)> rehearsed = [];

    /// <summary>How many of those who move were in sight in the last frame.</summary>
    private int posed;

    public readonly record struct Draw(Mesh Mesh, ModelBatch.Kind Kind, int First, int Count);

    public List<Draw> Draws { get; } = [];

    /// <summary>Whether something is to get a line around it.</summary>
    public bool Outlined { get; private set; }

    public List<ContactShadow> Contacts { get; } = [];

    public static bool IsTooSmall(float pixels) => pixels < SmallestAiry;

    public void Choose(RenderStage stage, FramePlaces places, in Sight sight)
    {
        posed = 0;
        foreach (var draw in Draws)
            if ((draw.Kind.Traits & Traits.Posed) != 0) posed += draw.Count;
        Draws.Clear();
        Contacts.Clear();
        Outlined = false;
        foreach (var batch in stage.Batches)
            if ((!sight.ForShadows || batch.Shared.ThrowsShadow) && (sight.Airy || !batch.Shared.Mesh.Airy)
                && (batch.Shared.Traits & sight.Without) == 0)
                Add(batch, places, sight);
        if (!sight.ForShadows) stage.Ground?.Meadow.Choose(this, places, sight);
    }

    /// <summary>
    /// Adds one thing of a kind that was never drawn, wherever it stands. Drivers translate a shader when it is first drawn with, and that
    /// takes long: so they do it for one kind a frame, most of them behind the loading screen, and not for many when the camera turns.
    /// </summary>
    public void Rehearse(RenderStage stage, FramePlaces places)
    {
        foreach (var batch in stage.Batches)
        {
            var (kind, mesh) = (batch.Shared, batch.Shared.Mesh);
            if (!rehearsed.Add((kind.Traits, mesh.Markings.Pattern))) continue;
            while (mesh.Coarser is { } coarser) mesh = coarser;
            Draws.Add(new Draw(mesh, kind, places.Add(batch, First), 1));
            return;
        }
    }

    public void Add(ModelBatch batch, FramePlaces places, in Sight sight)
    {
        Sort(batch, sight);
        var mesh = batch.Shared.Mesh;
        foreach (var level in chosen)
        {
            if (level.Count > 0)
            {
                Draws.Add(new Draw(mesh, batch.Shared, places.Add(batch, level), level.Count));
                Outlined |= batch.Shared.Outlined;
            }
            mesh = mesh.Coarser ?? mesh;
        }
    }

    private void Sort(ModelBatch batch, in Sight sight)
    {
        foreach (var level in chosen) level.Clear();
        var mesh = batch.Shared.Mesh;
        var smallest = mesh.Airy ? SmallestAiry : Smallest;
        var (moves, finer) = ((batch.Shared.Traits & Traits.Posed) != 0, 1f);
        if (moves && !sight.ForShadows) finer = Math.Max(FinerPosed * Math.Min((float)Crowd / posed, 1), 1);
        for (var i = 0; i < batch.Count; i++)
        {
            var sphere = batch.Spheres[i];
            var middle = new Vector3(sphere.X, sphere.Y, sphere.Z);
            if ((batch.Layers[i] & sight.Layers) == 0 || !sight.Frustum.Sees(middle, sphere.W + sight.Margin)) continue;
            var pixels = sphere.W * sight.Pixels / Math.Max(Vector3.Distance(middle, sight.Eye), 0.1f);
            if (pixels < smallest) continue;

            // Half of the triangles face away; the rest shares the area of the disc.
            var enough = finer * 2 * MathF.PI * pixels * pixels / sight.TrianglePixels;
            var level = 0;
            for (var next = mesh.Coarser; next is not null && next.TriangleCount > enough; next = next.Coarser) level++;
            chosen[level].Add(i);
            if (sight.ForShadows || !batch.Feet[i].IsThere) continue;
            Contacts.Add(batch.Feet[i]);
            if (moves && sight.ShadowPatch != Vector2.Zero)
                Contacts.Add(batch.Feet[i].Thrown(sight.ShadowPatch * sphere.W));
        }
    }
}
