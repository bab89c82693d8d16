/*
 * Checks how a mesh store turns recipes into meshes, shares them, keeps them on disk and offers
 * coarser versions. The tests of the disk give one temporary folder to several stores, so that a
 * later store meets what an earlier one wrote; the tests of coarser meshes use a store without a
 * folder and follow Coarser until it is null. xUnit makes a new instance per test, so no folder is
 * shared between tests.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Tests.Engine;

public sealed class MeshStoreTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("meshes").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void Equal_recipes_share_a_mesh_and_the_next_run_finds_it_on_disk()
    {
        var store = new MeshStore(folder);
        var pear = store.Get(Pear(0.3f));
        Assert.Same(pear, store.Get(Pear(0.3f)));
        Assert.NotSame(pear, store.Get(Pear(0.31f)));

        var kept = new MeshStore(folder).Get(Pear(0.3f));
        Assert.Equal(pear.Corners, kept.Corners);
        Assert.Equal(pear.Triangles, kept.Triangles);
        Assert.Equal((pear.Markings, pear.Sway, pear.Coarser!.TriangleCount), (kept.Markings, kept.Sway, kept.Coarser!.TriangleCount));
        Assert.Equal(pear.Bones, kept.Bones);
        Assert.Equal(pear.Dyes, kept.Dyes);
    }

    [Fact]
    public void A_mesh_of_which_nothing_remains_is_kept_too()
    {
        var nothing = new ClayModel("nothing");
        Assert.Equal((0, 0), (new MeshStore(folder).Get(nothing).TriangleCount, new MeshStore(folder).Get(nothing).TriangleCount));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_damaged_file_is_made_anew(bool cut)
    {
        new MeshStore(folder).Get(Pear(0.3f));
        // Single also demands that one recipe leaves exactly one file.
        var file = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Single();
        var bytes = File.ReadAllBytes(file);
        // Two kinds of damage: the file is cut to half its length, or it keeps its length and
        // first eight bytes while the rest becomes 0x7f.
        if (!cut) bytes.AsSpan(8).Fill(0x7f);
        File.WriteAllBytes(file, cut ? bytes[..(bytes.Length / 2)] : bytes);
        Assert.True(new MeshStore(folder).Get(Pear(0.3f)).TriangleCount > 100);
    }

    [Fact]
    public void Coarser_meshes_keep_the_shape()
    {
        // The thin post at x = 0.6 stands apart from the pear; a coarser mesh that lost it would
        // miss the bounds by more than 0.08.
        var mesh = new MeshStore().Get(Pear(0.3f).Add(new Box(0x808080, 0.04f, 1.5f, 0.04f).At(0.6f, 0, 0)));
        for (var coarse = mesh.Coarser; coarse is not null; coarse = coarse.Coarser)
        {
            Assert.True(coarse.TriangleCount < mesh.TriangleCount * 0.45f);
            Assert.True(Vector3.Distance(coarse.Bounds.Low, mesh.Bounds.Low) < 0.08f, $"{coarse.TriangleCount}: {coarse.Bounds}");
            Assert.True(Vector3.Distance(coarse.Bounds.High, mesh.Bounds.High) < 0.08f, $"{coarse.TriangleCount}: {coarse.Bounds}");
        }
    }

    [Fact]
    public void From_afar_a_few_blossoms_stand_for_many()
    {
        var bed = new ClayModel("bed").Add(new Box(0x40A030, 1, 0.1f, 1));
        // Integer division makes six rows of six: i = 13 gives column 1 and row 2, so x = -0.23
        // and z = -0.08.
        for (var i = 0; i < 36; i++) bed.Add(new Box(0xE02020, 0.08f, 0.08f, 0.08f).At(i % 6 * 0.15f - 0.38f, 0.2f, i / 6 * 0.15f - 0.38f));
        var mesh = new MeshStore().Get(bed);
        var coarsest = mesh;
        while (coarsest.Coarser is { } coarser) coarsest = coarser;

        Assert.True(coarsest.TriangleCount < 120, $"{coarsest.TriangleCount} of {mesh.TriangleCount}");
        // Half the Y of the cross product is the area of a triangle as seen from above, and faces
        // that look down count as zero.
        Assert.Equal(Redness(mesh), Redness(coarsest), 0.1f);

        // Of what is seen from above.
        static float Redness(Mesh mesh) => mesh.Triangles.Chunk(3).Select(corners => corners.Select(corner => mesh.Corners[corner]).ToArray())
            .Where(corners => corners[0].Shade.X > corners[0].Shade.Y)
            .Sum(corners => Math.Max(0, Vector3.Cross(corners[1].Position - corners[0].Position, corners[2].Position - corners[0].Position).Y / 2));
    }

    private static ClayModel Pear(float thickness) => new ClayModel("pear") { Sway = 1, Markings = new(Pattern.Spots, 0x805020, 4) }
        .Bone("fruit").Limb(new(0, 0.4f, 0), new(0, 0.9f, 0), thickness, 0.15f, ((Paint)0xC9E265).Dyed("skin"));
}
