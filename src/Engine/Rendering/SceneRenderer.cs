using System.Drawing;
using Halvorn.Engine.Rendering.Drawing;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering;

/// <summary>Draws all that its cameras see of a world: shadows, things, ground, water, and the finish.</summary>
public sealed class SceneRenderer(GL gl, World world) : IDisposable
{
    private readonly RenderStage stage = world.System<RenderStage>();
    private readonly ModelDrawing models = new(gl);
    private readonly SquareMesh<ContactShadow> contact = new(gl, 1);
    private readonly ParticleDrawing particles = new(gl);
    private readonly List<CameraShot> shots = [];
    private readonly uint frameValues = gl.GenBuffer(), nothing = gl.GenVertexArray();
    private readonly ShaderSet?[] shadersOf = [null, null];
    private ShaderSet? shaders;
    private SunShadows? shadows;
    private GroundDrawing? ground;
    private LampMap? lamps;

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

    /// <summary>What the last frame consisted of.</summary>
    public FrameCounts Counts => models.Counts;

    /// <summary>Draws one frame into a window, or into another buffer of that size.</summary>
    public void Draw(int width, int height, uint target = 0)
    {
        (stage.Width, stage.Height) = (width, height);
        stage.Settle();
        Begin();
        RefreshGround();
        particles.Prepare(stage, shaders!);

        models.BeginFrame();
        var count = 0;
        for (var i = 0; i < stage.Cameras.Count; i++)
        {
            if (stage.Cameras[i].Pixels is not { Width: > 0, Height: > 0 }) continue;
            if (count == shots.Count) shots.Add(new CameraShot());
            shots[count++].Take(stage.Cameras[i], stage, models.Places, shadows!, Quality);
        }
        models.Places.Upload();
        Bind(TextureUnits.Shadows, shadows!.Texture);

        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.ClearColor(0, 0, 0, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        for (var first = 0; first < count;)
        {
            var next = first + 1;
            while (next < count && shots[next].Camera.Over) next++;
            DrawPicture(first, next, target);
            first = next;
        }
        gl.BindVertexArray(0);
    }

    public void Dispose()
    {
        Forget();
        models.Dispose();
        contact.Dispose();
        particles.Dispose();
        ground?.Dispose();
        lamps?.Dispose();
        gl.DeleteBuffer(frameValues);
        gl.DeleteVertexArray(nothing);
    }

    /// <summary>Others draw with the same context, so that nothing is as the last frame has left it.</summary>
    private void Begin()
    {
        // By day nobody reckons with lamps.
        var night = stage.Light.Lamps > 0;
        if (shaders?.Lamps != night) shaders = shadersOf[night ? 1 : 0] ??= new ShaderSet(gl, Quality, night);
        shadows ??= new SunShadows(gl, Quality);
        gl.Disable(EnableCap.ScissorTest);
        gl.Disable(EnableCap.StencilTest);
        gl.Disable(EnableCap.Blend);
        gl.ColorMask(true, true, true, true);
        gl.FrontFace(FrontFaceDirection.CW);
        gl.DepthFunc(DepthFunction.Lequal);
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
        ground.Bind(Quality.Details ? null : shaders);
        Bind(TextureUnits.Lamps, lamps.Texture);
    }

    /// <summary>Draws a camera, and those that draw over it, into one picture.</summary>
    private void DrawPicture(int first, int end, uint target)
    {
        var shot = shots[first];
        var (area, glow) = (shot.Camera.Pixels, 0f);
        if (shot.Camera.Target is { } own)
        {
            own.Picture ??= RenderTarget.Colour(gl, own.Width, own.Height, InternalFormat.Rgba8);
            target = own.Picture.Buffer;
        }
        else if (Quality.Details) glow = 0.3f + 0.5f * shot.Values.Lamps;

        var picture = shot.Picture(gl, (SizeF)area.Size * (shot.Camera.Target is null ? Quality.Scale : 1), Quality);
        for (var i = first; i < end; i++)
        {
            Upload(shots[i].Values with { Time = (float)(world.Clock.Time % 3600), GroundArea = ground?.Area ?? default });
            gl.Enable(EnableCap.DepthTest);
            gl.Enable(EnableCap.CullFace);
            if (shots[i].HasShadows) shadows!.Draw(models, shaders!);
            if (i == first) picture.Begin(shot.Background);
            else picture.Continue();
            DrawWorld(shots[i]);
            gl.Disable(EnableCap.DepthTest);
            gl.Disable(EnableCap.CullFace);
            gl.BindVertexArray(nothing);
            if (shots[i].Camera.Dim > 0) Dim(shots[i].Camera.Dim);
        }
        picture.Finish(shaders!, area, target, glow, shot.Camera.Target is null ? 0.42f : 0);
        DrawOutlines(first, end, picture, target, area);
    }

    private void DrawWorld(CameraShot shot)
    {
        models.Draw(shot.Seen, shaders!, ModelStep.Things);
        if (ground is not null && (shot.Camera.Layers & 1 << ground.Ground.Object.Layer) != 0) DrawGround(ground, shot);

        gl.Enable(EnableCap.Blend);
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.DepthMask(false);
        models.Draw(shot.Seen, shaders!, ModelStep.FlatThings);
        gl.DepthMask(true);

        gl.ColorMask(false, false, false, false);
        models.Draw(shot.Seen, shaders!, ModelStep.GhostShapes);
        gl.ColorMask(true, true, true, true);
        models.Draw(shot.Seen, shaders!, ModelStep.Ghosts);

        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.DepthMask(false);
        particles.Draw(stage, shaders!, shot.Camera);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
    }

    private void DrawGround(GroundDrawing ground, CameraShot shot)
    {
        var seen = shot.Camera.Frustum;
        ground.DrawLand(shaders!, seen);

        gl.Enable(EnableCap.Blend);
        gl.DepthMask(false);
        gl.BlendFunc(BlendingFactor.Zero, BlendingFactor.SrcColor);
        shaders!.Contact.Use();
        contact.Draw(shot.Seen.Contacts);

        gl.BlendFunc(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha);
        ground.DrawWater(shaders, seen);
        gl.Disable(EnableCap.Blend);
        gl.DepthMask(true);
    }

    private void Dim(float share)
    {
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.Zero, BlendingFactor.SrcAlpha);
        shaders!.Dim.Use();
        shaders.Dim.Set("left", 1 - share);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        gl.Disable(EnableCap.Blend);
    }

    /// <summary>Draws a line around the things that are to have one, in front of all others.</summary>
    private void DrawOutlines(int first, int end, CameraPicture picture, uint target, Rectangle area)
    {
        var any = false;
        for (var i = first; i < end; i++) any |= shots[i].Seen.Outlined;
        if (!any) return;

        picture.Mask.Draw();
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        for (var i = first; i < end; i++)
        {
            Upload(shots[i].Values);
            models.Draw(shots[i].Seen, shaders!, ModelStep.Outlined);
        }

        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.Viewport(area.X, area.Y, (uint)area.Width, (uint)area.Height);
        gl.BindVertexArray(nothing);
        gl.Enable(EnableCap.Blend);
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        Bind(TextureUnits.Picture, picture.Mask.Texture);
        shaders!.Outline.Use();
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        gl.Disable(EnableCap.Blend);
    }

    private void Upload(FrameValues values)
    {
        gl.BindBuffer(BufferTargetARB.UniformBuffer, frameValues);
        gl.BufferData<FrameValues>(BufferTargetARB.UniformBuffer, [values], BufferUsageARB.StreamDraw);
    }

    private void Bind(int unit, uint texture)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, texture);
    }

    /// <summary>Lets go of all that depends on the quality.</summary>
    private void Forget()
    {
        foreach (var set in shadersOf) set?.Dispose();
        Array.Clear(shadersOf);
        shadows?.Dispose();
        foreach (var shot in shots) shot.Dispose();
        shots.Clear();
        (shaders, shadows) = (null, null);
    }
}
