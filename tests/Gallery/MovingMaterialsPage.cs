/*
 * Stands two lionesses and a flat board on mown ground, each with its own material animator. Show
 * places a mesh together with its animator and returns the renderer, which Open needs to give the
 * board its material and turn. Checked and Board make the picture and the mesh of that board.
 */
using System.Numerics;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rendering.Models.Creatures;
using Marvet.Packages.MaterialAnimations;
using TextureActions;

namespace Halvorn.Gallery;

/// <summary>Materials that change by themselves: a colour, a number, and a picture that drifts.</summary>
public sealed class MovingMaterialsPage : IPage
{
    public void Open(Host host, SceneObject root)
    {
        root.Create("ground").Add(new Ground(16, 16, new GroundKind(GroundStyle.Soil, 0x67A340, 0x8DBD52) { Mown = true }));
        var camera = root.Create("camera").Add<CameraView>();
        camera.Transform.Position = new Vector3(8, 4, -1);
        camera.Transform.LookAt(new Vector3(8, 0.7f, 8));

        // Waits for the mesh, which both lionesses then share; only their animators differ.
        var lioness = new Figures(new MeshStore()).Load("animal_lion", Form.Female).Result;
        Show(root, lioness, 6.3f, new MaterialColorAnimator
        {
            Value = MaterialProperty.Colour, StartValue = Vector4.One, EndValue = new(0.4f, 0.7f, 1, 1),
            TypeOfAnimation = AnimationType.Ping,
        });
        Show(root, lioness, 8.1f, new MaterialFloatAnimator
        {
            Value = MaterialProperty.Rim, EndValue = 1, TypeOfAnimation = AnimationType.Ping,
        });

        var board = new Material("board");
        board.Set(MaterialProperty.Picture, Checked());
        // Animator and renderer get the same material, so that what the one moves is what the
        // other draws.
        var drifting = Show(root, Board(), 9.6f, new MaterialTextureOffset { TheMaterial = board, Speed = new(1, 0), Duration = 4 });
        drifting.Material = board;
        // Replaces the 215 degrees from Show: the board's normal is -Z, which already points to
        // the camera's side.
        drifting.Transform.Yaw = 0;
    }

    private static ModelRenderer Show(SceneObject root, Mesh mesh, float x, MaterialAnimator animator)
    {
        var thing = root.Create(animator.GetType().Name);
        thing.Transform.LocalPosition = new Vector3(x, 0, 7);
        thing.Transform.Yaw = 215;
        var model = thing.Add(new ModelRenderer { Mesh = mesh });
        thing.Add(animator);
        return model;
    }

    /// <summary>Four coloured squares with a see-through one laid over their middle.</summary>
    private static Texture Checked()
    {
        var squares = new Texture(2, 2) { Repeats = true };
        ReadOnlySpan<byte> colours = [230, 90, 60, 255, 250, 220, 120, 255, 90, 170, 230, 255, 250, 250, 245, 255];
        colours.CopyTo(squares.Pixels);
        var overlay = new Texture(32, 32);
        // Goes on by one pixel of four bytes and sets its green to 120 and its alpha to 90 of 255,
        // hence see-through.
        for (var i = 0; i < overlay.Pixels.Length; i += 4) (overlay.Pixels[i + 1], overlay.Pixels[i + 3]) = (120, 90);
        // The 2 x 2 picture grows to 64 x 64, so each square is 32 wide. The overlay, 32 wide and
        // put at 16, covers 16 to 48 and so a quarter of each square.
        return TextureCombine.Combine(TextureScale.ScalePoint(squares, 64, 64), overlay, new Vector2(16), mergeAlphaPixel: true);
    }

    /// <summary>
    /// Stands on its lower edge, with x from -0.75 to 0.75 and y from 0 to 1.5. Each corner is also
    /// its own picture coordinate, and the two triangles share the diagonal from corner 0 to corner
    /// 2.
    /// </summary>
    private static Mesh Board() => new(
        "board",
        [.. new[] { Vector2.Zero, Vector2.UnitY, Vector2.One, Vector2.UnitX }
            .Select(at => new Vertex(new Vector3(at.X - 0.5f, at.Y, 0) * 1.5f, -Vector3.UnitZ, Vector3.One, Picture: at))],
        [0, 1, 2, 0, 2, 3]);
}
