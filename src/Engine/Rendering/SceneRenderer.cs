using System.Drawing;
using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering.Graphics;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering;

/// <summary>Draws all that its cameras see of a world: shadows, things, ground, water, and the finish.</summary>
public sealed class SceneRenderer(GL gl, World world) : IDisposable
{
    private readonly RenderStage stage = world.System<RenderStage>();
    private readonly FramePlaces places = new(gl);
    private readonly Dictionary<Mesh, GpuMesh> meshes = [];
    private readonly List<CameraShot> shots = [];
    private readonly uint frameValues = gl.GenBuffer(), nothing = gl.GenVertexArray();
    private ShaderSet? shaders;
    private RenderTarget? shadows;
    private GroundDrawing? ground;
    private LampMap? lamps;
    private readonly SquareMesh<ContactShadow> contact = new(gl, 1);

    public Quality Quality
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Forget();
        }
    } = Quality.High;

    /// <summary>Draws one frame into a window, or into another buffer of that size.</summary>
    public void Draw(int width, int height, uint target = 0)
    {
        (stage.Width, stage.Height) = (width, height);
        stage.Settle();
        Begin();
        RefreshGround();

        places.Clear();
        var count = 0;
        foreach (var camera in stage.Cameras)
        {
            if (camera.Pixels is not { Width: > 0, Height: > 0 }) continue;
            if (count == shots.Count) shots.Add(new CameraShot());
            shots[count++].Take(camera, stage, places, Quality);
        }
        places.Upload();

        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.ClearColor(0, 0, 0, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        for (var i = 0; i < count; i++) Draw(shots[i], target);
        gl.BindVertexArray(0);
    }

    public void Dispose()
    {
        Forget();
        places.Dispose();
        foreach (var mesh in meshes.Values) mesh.Dispose();
        gl.DeleteBuffer(frameValues);
        gl.DeleteVertexArray(nothing);
    }

    /// <summary>Others draw with the same context, so that nothing is as the last frame has left it.</summary>
    private void Begin()
    {
        shaders ??= new ShaderSet(gl, Quality);
        shadows ??= RenderTarget.Shadow(gl, Math.Max(Quality.ShadowSize, 1));
        gl.Disable(EnableCap.ScissorTest);
        gl.Disable(EnableCap.StencilTest);
        gl.Disable(EnableCap.Blend);
        gl.ColorMask(true, true, true, true);
        gl.FrontFace(FrontFaceDirection.CW);
        gl.DepthFunc(DepthFunction.Less);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
        for (var unit = 0u; unit < TextureUnits.Names.Length; unit++) gl.BindSampler(unit, 0);
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, frameValues);
    }

    private void RefreshGround()
    {
        if (ground?.Ground != stage.Ground)
        {
            ground?.Dispose();
            lamps?.Dispose();
            ground = stage.Ground is { } shown ? new GroundDrawing(gl, shown) : null;
            lamps = stage.Ground is { } lit ? new LampMap(gl, lit) : null;
        }
        if (ground is null || lamps is null) return;
        ground.Refresh();
        lamps.Refresh(stage);
        ground.Bind();
        Bind(TextureUnits.Lamps, lamps.Texture);
    }

    private void Draw(CameraShot shot, uint target)
    {
        var values = shot.Values with { Time = (float)(world.Clock.Time % 3600), GroundArea = ground?.Area ?? default };
        gl.BindBuffer(BufferTargetARB.UniformBuffer, frameValues);
        gl.BufferData<FrameValues>(BufferTargetARB.UniformBuffer, [values], BufferUsageARB.StreamDraw);
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        gl.DepthMask(true);

        shadows!.Draw();
        gl.Clear(ClearBufferMask.DepthBufferBit);
        // The far sides of things throw the shadow: it starts right at the foot and needs no slack.
        gl.CullFace(TriangleFace.Front);
        Draw(shot.Shadows, shaders!.Shadow, shaders.PosedShadow);
        gl.CullFace(TriangleFace.Back);
        Bind(TextureUnits.Shadows, shadows.Texture);

        var pixels = shot.Camera.Pixels;
        var picture = shot.Picture(gl, (SizeF)pixels.Size * Quality.Scale, Quality);
        picture.Begin(shot.Background);
        Draw(shot.Seen, shaders.Thing, shaders.PosedThing);
        if (ground is not null && (shot.Camera.Layers & 1 << ground.Ground.Object.Layer) != 0) DrawGround(ground, shot);

        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.BindVertexArray(nothing);
        picture.Finish(shaders, pixels, target, Quality.Details ? 0.3f + 0.5f * values.Lamps : 0);
    }

    private void DrawGround(GroundDrawing ground, CameraShot shot)
    {
        var seen = shot.Camera.Frustum;
        shaders!.Land.Use();
        ground.DrawLand(seen);

        gl.Enable(EnableCap.Blend);
        gl.DepthMask(false);
        gl.BlendFunc(BlendingFactor.Zero, BlendingFactor.SrcColor);
        shaders.Contact.Use();
        contact.Draw(shot.Seen.Contacts);

        gl.BlendFunc(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha);
        shaders.Water.Use();
        ground.DrawWater(seen);
        gl.Disable(EnableCap.Blend);
        gl.DepthMask(true);
    }

    private void Draw(ModelPass pass, ShaderProgram still, ShaderProgram posed)
    {
        places.Bind();
        ShaderProgram? used = null;
        foreach (var (mesh, kind, first, count) in pass.Draws)
        {
            var program = kind.Posed ? posed : still;
            if (program != used) (used = program).Use();
            program.Set("pattern", (int)mesh.Markings.Pattern);
            program.Set("patternScale", mesh.Markings.Scale);
            program.Set("patternColour", mesh.Markings.Paint.Linear);
            program.Set("markScale", 1 / mesh.Size);
            if (!meshes.TryGetValue(mesh, out var ready))
            {
                meshes[mesh] = ready = new GpuMesh(gl, mesh);
                places.Bind();
            }
            ready.Draw(first, count);
        }
    }

    private void Bind(int unit, uint texture)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, texture);
    }

    /// <summary>Lets go of all that depends on the quality.</summary>
    private void Forget()
    {
        shaders?.Dispose();
        shadows?.Dispose();
        foreach (var shot in shots) shot.Dispose();
        shots.Clear();
        (shaders, shadows) = (null, null);
    }
}
