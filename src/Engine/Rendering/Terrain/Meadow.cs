/*
 * Strews ground patches with growth and adds the visible ones to a drawing pass. Refreshed patches
 * wait in a set until a sight passes the first test in Choose; then each is rebuilt whole, with
 * one batch per growth. Choose afterwards culls patch by patch, by frustum and by apparent size.
 */
using System.Numerics;
using Halvorn.Engine.Rendering.Drawing;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>All that the ground is strewn with. A cell always has the same tufts, whatever happens beside it.</summary>
internal sealed class Meadow(Ground ground)
{
    private readonly Dictionary<int, List<ModelBatch>> patches = [];
    /// <summary>
    /// Equal patches count once, so many changes between two looks cost one rebuild.
    /// </summary>
    private readonly HashSet<Patch> changed = [];

    /// <summary>Has a patch strewn anew, as soon as somebody sees such small things. Slow machines never show them.</summary>
    public void Refresh(Patch patch) => changed.Add(patch);

    /// <summary>Adds what is seen to a pass, as long as it is large enough to be noticed.</summary>
    public void Choose(ModelPass pass, FramePlaces places, in Sight sight)
    {
        if (!sight.Airy || (sight.Layers & 1 << ground.Object.Layer) == 0) return;
        foreach (var patch in changed) Strew(patch);
        changed.Clear();
        var origin = ground.Transform.Position;
        foreach (var (number, batches) in patches)
        {
            var patch = ground.Patches[number];
            var corner = origin + new Vector3(patch.X, 0, patch.Z);
            var bounds = new Bounds(corner, corner + new Vector3(patch.Width, 0.5f + ground.Top, patch.Depth));
            if (!sight.Frustum.Sees(bounds)) continue;
            // Measured to the nearest point of the box; with the eye inside it is 0 and the
            // quotient below becomes infinite.
            var near = Vector3.Distance(Vector3.Clamp(sight.Eye, bounds.Low, bounds.High), sight.Eye);
            if (ModelPass.IsTooSmall(0.2f * sight.Pixels / near)) continue;
            foreach (var batch in batches) pass.Add(batch, places, sight);
        }
    }

    private void Strew(Patch patch)
    {
        // Removed first, so that a patch on which nothing grows any more keeps no old batches.
        patches.Remove(patch.Number);
        Dictionary<Growth, ModelBatch> batches = [];
        for (var z = patch.Z; z < patch.Z + patch.Depth; z++)
        for (var x = patch.X; x < patch.X + patch.Width; x++)
            Strew(batches, x, z);
        if (batches.Count > 0) patches[patch.Number] = [.. batches.Values];
    }

    private void Strew(Dictionary<Growth, ModelBatch> batches, int x, int z)
    {
        // A floor hides the soil. Numbers begin at one, hence the index less one.
        var number = ground.FloorAt(x, z) is > 0 and var floor ? floor : ground.SoilAt(x, z);
        var (kind, lift) = (ground.Kinds[number - 1], ground.LiftOf(number));
        if (kind.Growth.Count == 0 || ground.IsPaved(x, z)) return;
        var chance = new CellChance(x, z);
        foreach (var growth in kind.Growth)
            for (var left = growth.PerCell; left > 0; left--)
            {
                // All five are drawn before anything is skipped, so paving or water never shifts
                // the numbers of later tufts. With 2.3 per cell, left runs 2.3, 1.3, 0.3, and the
                // last is spared if its draw exceeds 0.3.
                var (spared, across, along, turn, size) =
                    (chance.Next() > left, chance.Next(), chance.Next(), chance.Next(), chance.Next());
                if (spared || ground.Paving.At(x + across, z + along) > 0.05f || ground.Water.At(x + across, z + along) > 0.2f) continue;
                if (!batches.TryGetValue(growth, out var batch)) batches[growth] = batch = new ModelBatch(ModelBatch.Kind.Of(growth.Mesh));
                batch.Add(
                    Matrix4x4.CreateScale(growth.Size * (0.5f + 0.5f * size)) * Matrix4x4.CreateRotationY(turn * MathF.Tau)
                        * Matrix4x4.CreateTranslation(ground.Transform.Position + new Vector3(x + across, lift, z + along)),
                    1 << ground.Object.Layer);
            }
    }
}
