/*
 * Checks how an actor is put together from worn parts. Each group below body_geometry offers
 * alternatives of which one is kept; the kept parts are then merged into one mesh with one
 * material. The test runs these steps in order on one actor, and the merge happens while the stage
 * waits.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Models.People;

namespace Halvorn.Tests.Game.Rendering;

public sealed class ActorFactoryTests : IDisposable
{
    private readonly ParkStage park = new();

    public void Dispose() => park.Dispose();

    [Fact]
    public void The_parts_that_are_worn_become_one_model_with_shared_bones_and_colours_of_its_own()
    {
        var actor = park.World.Create("actor");
        var geometry = actor.Create("body_geometry");
        var (hats, coats) = (geometry.Create("hats"), geometry.Create("coats"));
        Part(hats, "cap", "head");
        Part(hats, "helmet", "chin").Transform.LocalPosition = new Vector3(0, 5, 0);
        Part(coats, "jacket", "arm");
        Part(coats, "cloak", "back");

        Assert.Equal(ActorFactory.RandomizeVariants(actor), actor.FindAllBelow<ModelRenderer>().Select(static model => model.Object.Name));
        // No coat is named, so that group falls back to the jacket, whatever the random choice
        // before had kept.
        ActorFactory.CustomizeVariantWithPartNames(actor, ["helmet"]);
        actor.Add(new RandomColorAndMeshCombine { HairColors = [0xFF0000] });
        park.Wait();

        // Hidden renderers are searched too, so the separate parts must be gone and not just
        // switched off.
        var baked = Assert.Single(actor.FindAllBelow<ModelRenderer>(hidden: true));
        // Both parts bring a root, which is kept once. The arm was bone 1 of the jacket and
        // becomes bone 2, so the jacket's corners must be renumbered, and its triangles move up by
        // the helmet's three corners.
        Assert.Equal(["root", "chin", "arm"], baked.Mesh!.Bones.Select(static bone => bone.Name));
        Assert.Equal([(1, 5f), (2, 0f)], baked.Mesh.Corners.Select(static corner => (corner.Bone, corner.Position.Y)).Distinct());
        Assert.Equal([0, 1, 2, 3, 4, 5], baked.Mesh.Triangles);
        Assert.Equal(new Vector4(1, 0, 0, 1), baked.Material.Colour(MaterialColorPropertyName.HairBase));
        // Only hair colours were given, so skin stays unset, and the shared plain material must
        // not be coloured along.
        Assert.False(baked.Material.Has(MaterialColorPropertyName.SkinBase) || Material.Plain.Has(MaterialColorPropertyName.HairBase));
    }

    private static SceneObject Part(SceneObject group, string name, string bone)
    {
        var (vertex, skin) = (new Vertex(default, Vector3.UnitY, Vector3.One), new Skin(1, 0, 0, 0, Vector4.UnitX));
        var mesh = new Mesh(
            name, [vertex, vertex, vertex], [0, 1, 2], [skin, skin, skin], [new("root", -1, default), new(bone, 0, default)]);
        return group.Create(name).Add(new ModelRenderer { Mesh = mesh }).Object;
    }
}
