/*
 * Keeps the ground on the graphics card and draws it: four textures hold what lies on the cells
 * and how each kind looks, and lists of squares for each patch tell where to draw. Refresh comes
 * first, as it uploads the kinds if their count has changed, then the texels and squares of
 * patches. Bind then puts the textures on their units and, given shaders, keeps a tile set that
 * fits the count of kinds painted by Refresh. DrawLand and DrawWater gather the squares of patches
 * in sight into one shared list, which is refilled for each sort of square.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Halvorn.Engine.Rendering.Drawing;
using Halvorn.Engine.Scene;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>The ground on the graphics card: pictures of what lies where, and squares to draw them on.</summary>
internal sealed class GroundDrawing(GL gl, Ground ground) : IDisposable
{
    /// <summary>
    /// Kinds are numbered from 1 and 0 means none, so row 0 of the paints stays unwritten and 255
    /// kinds fit, as many as a byte can tell apart.
    /// </summary>
    private const int Kinds = 256, TexelsPerKind = 10;

    /// <summary>How far the land goes on beyond the edges, in cells.</summary>
    private const float Beyond = 300;

    private readonly uint shares =
        Texture(gl, InternalFormat.Rgba8, ground.Width * Shares.TexelsPerCell, ground.Depth * Shares.TexelsPerCell);
    /// <summary>
    /// Not smoothed, since the texels hold kind numbers: a blend of kinds 3 and 5 would read as
    /// kind 4, which may look like neither.
    /// </summary>
    private readonly uint soils = Texture(gl, InternalFormat.Rgba8, ground.Width + 1, ground.Depth + 1, smooth: false);
    private readonly uint covers = Texture(gl, InternalFormat.Rgba8, ground.Width, ground.Depth, smooth: false);
    private readonly uint paints = Texture(gl, InternalFormat.Rgba16f, TexelsPerKind, Kinds, smooth: false);
    /// <summary>
    /// Cells of the shore bend down into the water, so they go through a mesh of their own.
    /// </summary>
    private readonly SquareMesh<GroundSquare> level = new(gl, 1), shore = new(gl, 6);
    private readonly Dictionary<int, GroundSquares> squares = [];
    private readonly List<GroundSquare> chosen = [];
    /// <summary>
    /// How many kinds the paints hold. Paint compares it with the ground's count, and Bind sizes
    /// the tile set by it.
    /// </summary>
    private int paintedKinds;
    private TileSet? tiles;

    public Ground Ground => ground;

    /// <summary>Draws anew what has changed.</summary>
    public void Refresh()
    {
        Paint();
        // Without squares nothing has been uploaded yet, so the first call goes through all
        // patches and later ones only through those that changed.
        foreach (var patch in squares.Count == 0 ? [.. ground.Patches.All] : ground.Patches.TakeChanged()) Refresh(patch);
    }

    /// <param name="shaders">What paints the tiles, for machines that can't paint the ground anew in each frame.</param>
    public void Bind(ShaderSet? shaders)
    {
        foreach (var (unit, texture) in (ReadOnlySpan<(int, uint)>)[
            (TextureUnits.GroundShares, shares), (TextureUnits.GroundSoils, soils), (TextureUnits.GroundCovers, covers),
            (TextureUnits.GroundPaints, paints)])
        {
            gl.ActiveTexture(TextureUnit.Texture0 + unit);
            gl.BindTexture(TextureTarget.Texture2D, texture);
        }
        if (shaders is null) return;
        // A missing set differs from any count, so this also makes the first one. The extra place
        // is for number 0, which lets a kind's number serve as its index.
        if (tiles?.Count != paintedKinds + 1)
        {
            tiles?.Dispose();
            tiles = new TileSet(gl, shaders.NewGroundPainter(), paintedKinds + 1, 256);
        }
        tiles.Bind(TextureUnits.GroundTiles);
    }

    public void DrawLand(ShaderSet shaders, Frustum seen)
    {
        shaders.PlainLand.Use();
        Choose(seen, static squares => squares.RaisedPlain);
        level.Draw(chosen);
        Choose(seen, static squares => squares.Plain);
        level.Draw(chosen);

        shaders.BorderLand.Use();
        Choose(seen, static squares => squares.Border);
        var (width, depth) = (ground.Width, ground.Depth);
        // Four strips surround the land without overlapping: the two long ones take in the
        // corners, the other two only fill the sides. With a width of 100 the long ones run from
        // -300 to 400. They are added after Choose, so they are drawn wherever the camera looks.
        AddBeyond(-Beyond, -Beyond, width + 2 * Beyond, Beyond);
        AddBeyond(-Beyond, depth, width + 2 * Beyond, Beyond);
        AddBeyond(-Beyond, 0, Beyond, depth);
        AddBeyond(width, 0, Beyond, depth);
        level.Draw(chosen);
        Choose(seen, static squares => squares.Shore);
        shore.Draw(chosen);

        Choose(seen, static squares => squares.RaisedBorder);
        if (chosen.Count > 0) shaders.RaisedLand.Use();
        level.Draw(chosen);

        void AddBeyond(float x, float z, float across, float along) => chosen.Add(new GroundSquare(new Vector4(x, z, across, along), default));
    }

    public void DrawWater(ShaderSet shaders, Frustum seen)
    {
        shaders.Water.Use();
        Choose(seen, static squares => squares.Water);
        level.Draw(chosen);
        Choose(seen, static squares => squares.Tanks);
        if (chosen.Count == 0) return;

        // What is in a tank has to be seen well, so its water colours more than it hides. Its far sides show through the near ones.
        gl.BlendFuncSeparate(BlendingFactor.Zero, BlendingFactor.SrcColor, BlendingFactor.Zero, BlendingFactor.One);
        // The blending set above multiplies what is already drawn by the water's colour and keeps
        // its alpha: 0.8 behind water of 0.5 becomes 0.4.
        shaders.Water.Set("tints", 1f);
        level.Draw(chosen);
        // Back to the usual blending, both for the second pass and for whatever is drawn next. The
        // early return above comes before any of this state is touched.
        gl.BlendFunc(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha);
        shaders.Water.Set("tints", 0f);
        // The second pass lays the water itself over the tinted picture, with the faces that point
        // away drawn too.
        gl.Disable(EnableCap.CullFace);
        level.Draw(chosen);
        gl.Enable(EnableCap.CullFace);
    }

    public void Dispose()
    {
        foreach (var texture in (ReadOnlySpan<uint>)[shares, soils, covers, paints]) gl.DeleteTexture(texture);
        tiles?.Dispose();
        level.Dispose();
        shore.Dispose();
    }

    /// <summary>
    /// Replaces the contents of the shared list, so what was chosen before has to be drawn first. A
    /// patch is taken or left as a whole.
    /// </summary>
    private void Choose(Frustum seen, Func<GroundSquares, List<GroundSquare>> which)
    {
        chosen.Clear();
        var origin = ground.Transform.Position;
        foreach (var (number, squares) in squares)
        {
            var list = which(squares);
            if (list.Count == 0) continue;
            var patch = ground.Patches[number];
            // The box starts half a cell below the ground to hold beds and shores, and ends 0.1
            // above the highest lift: with a Top of 0.4 it spans -0.5 to 0.5.
            var corner = origin + new Vector3(patch.X, -0.5f, patch.Z);
            if (seen.Sees(new Bounds(corner, corner + new Vector3(patch.Width, 0.6f + ground.Top, patch.Depth)))) chosen.AddRange(list);
        }
    }

    private void Refresh(Patch patch)
    {
        // One lookup finds or adds the entry. An existing one is kept, and Fill clears its lists
        // before it fills them again.
        CollectionsMarshal.GetValueRefOrAddDefault(squares, patch.Number, out _) ??= new GroundSquares();
        squares[patch.Number].Fill(ground, patch);
        ground.Meadow.Refresh(patch);

        const int fine = Shares.TexelsPerCell;
        // One buffer for all three drawers below, which are told 0, 1 and 2 to keep their channels
        // apart. Write uploads four bytes for each texel.
        var texels = new byte[patch.Width * patch.Depth * fine * fine * Shares.Channels];
        ground.Paving.Draw(patch, texels, 0);
        ground.Water.Draw(patch, texels, 1);
        Outlines.Draw(ground, patch, texels, 2);
        Write(shares, patch.X * fine, patch.Z * fine, patch.Width * fine, patch.Depth * fine, texels);

        // A texel of soil tells the four cells around a corner, one of cover what reaches into a cell from beside it.
        // Land goes on below the shore.
        Func<int, int, int> drySoil = ground.DrySoilAt, paving = ground.PavingAt,
            bed = (i, j) => ground.IsWater(i, j) ? ground.SoilAt(i, j) : 0;
        // Corners outnumber cells by one each way, hence the added 1. Patches side by side both
        // write the corners on their common edge.
        var (around, above) = (new byte[(patch.Width + 1) * (patch.Depth + 1) * 4], new byte[patch.Width * patch.Depth * 4]);
        // Texel (x, z) holds the cells that meet there, in the order (-1, -1), (0, -1), (-1, 0),
        // (0, 0). At the rim of the land this asks for cells outside it, such as -1.
        for (var z = 0; z <= patch.Depth; z++)
        for (var x = 0; x <= patch.Width; x++)
            for (var corner = 0; corner < 4; corner++)
                around[(x + z * (patch.Width + 1)) * 4 + corner] =
                    Ground.Nearest(drySoil, patch.X + x - 1 + corner % 2, patch.Z + z - 1 + corner / 2);
        for (var z = 0; z < patch.Depth; z++)
        for (var x = 0; x < patch.Width; x++)
        {
            var at = (x + z * patch.Width) * 4;
            // The first two bytes are looked up with Nearest, so paving and water beds can reach
            // into cells beside them; floor and soil are those of the cell itself.
            above[at] = Ground.Nearest(paving, patch.X + x, patch.Z + z);
            above[at + 1] = Ground.Nearest(bed, patch.X + x, patch.Z + z);
            above[at + 2] = (byte)ground.FloorAt(patch.X + x, patch.Z + z);
            above[at + 3] = (byte)ground.SoilAt(patch.X + x, patch.Z + z);
        }

        Write(soils, patch.X, patch.Z, patch.Width + 1, patch.Depth + 1, around);
        Write(covers, patch.X, patch.Z, patch.Width, patch.Depth, above);
    }

    /// <summary>A row of texels for each kind; ground.glsl reads them.</summary>
    private void Paint()
    {
        // Only the count is compared, so a kind exchanged for another without a change in count is
        // not uploaded again.
        if (paintedKinds == ground.Kinds.Count) return;
        paintedKinds = ground.Kinds.Count;
        var texels = new Vector4[paintedKinds * TexelsPerKind];
        for (var i = 0; i < paintedKinds; i++)
        {
            var kind = ground.Kinds[i];
            // One number tells three edges apart: 1 for border stones, 0.5 for planks without
            // them, 0 for the rest.
            var edge = kind.Kerb ? 1 : kind.Style is GroundStyle.Planks ? 0.5f : 0;
            ReadOnlySpan<Vector4> row =
            [
                new(kind.From.Linear, (int)kind.Style),
                new(kind.To.Linear, kind.Scale),
                new((kind.Accent ?? kind.From).Linear, kind.Accent is null ? 0 : kind.Patches),
                new(kind.Mown ? 1 : 0, kind.Accent is null ? 0 : kind.Specks, kind.Grain, edge),
                new(kind.Side?.Linear ?? kind.From.Linear * 0.5f, ground.LiftOf(i + 1)),
                new(kind.Emission?.Linear ?? default, kind.Group),
                new(kind.Rim.Shade, kind.Rim.Margin),
                new(kind.Rim.Border?.Linear ?? default, kind.Rim.Border is null ? 0 : 1),
                new(kind.Rim.Emission?.Linear ?? default, 0),
                new(kind.MinAlpha, kind.MaxAlpha, 0, 0),
            ];
            row.CopyTo(texels.AsSpan(i * TexelsPerKind));
        }
        // Uploads go through a unit of their own, so the textures that Bind has put on the other
        // units stay there. The upload starts at row 1 because kind i has number i + 1.
        gl.ActiveTexture(TextureUnit.Texture0 + TextureUnits.Workbench);
        gl.BindTexture(TextureTarget.Texture2D, paints);
        gl.TexSubImage2D<Vector4>(TextureTarget.Texture2D, 0, 0, 1, TexelsPerKind, (uint)paintedKinds,
            PixelFormat.Rgba, PixelType.Float, texels);
    }

    /// <summary>
    /// Replaces a rectangle of a texture, measured in its texels. The bytes have to be packed row
    /// after row, four to a texel.
    /// </summary>
    private void Write(uint texture, int x, int z, int width, int depth, byte[] texels)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + TextureUnits.Workbench);
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.TexSubImage2D<byte>(
            TextureTarget.Texture2D, 0, x, z, (uint)width, (uint)depth, PixelFormat.Rgba, PixelType.UnsignedByte, texels);
    }

    /// <summary>
    /// Only reserves the memory: the null pointer means that no texels are sent, so the contents
    /// are undefined until Paint or Write fills them.
    /// </summary>
    private static unsafe uint Texture(GL gl, InternalFormat format, int width, int height, bool smooth = true)
    {
        var texture = RenderTarget.NewTexture(gl, smooth);
        gl.TexImage2D(TextureTarget.Texture2D, 0, format, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.Float, null);
        return texture;
    }
}
