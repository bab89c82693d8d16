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
    private readonly Dictionary<CameraView, CameraShot> shotOf = [];
    private readonly List<CameraShot> shots = [];
    private readonly List<ShaderSet> shaderSets = [];
    private readonly uint frameValues = gl.GenBuffer(), nothing = gl.GenVertexArray();
    private ShaderSet shaders = null!;
    private TileSet? stamps;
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
        TakeShots(static _ => true);

        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.ClearColor(0, 0, 0, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        DrawPictures(target);
    }

    /// <summary>Draws only what somebody waits for, while nobody sees the window.</summary>
    public void DrawPhotographs()
    {
        if (!stage.IsPhotographed) return;
        TakeShots(static camera => camera.Photographers is not null);
        DrawPictures(0);
    }

    public void Dispose()
    {
        Forget();
        models.Dispose();
        contact.Dispose();
        particles.Dispose();
        stamps?.Dispose();
        ground?.Dispose();
        lamps?.Dispose();
        gl.DeleteBuffer(frameValues);
        gl.DeleteVertexArray(nothing);
    }

    /// <summary>Finds out what each camera sees, and sends it to the graphics card.</summary>
    private void TakeShots(Func<CameraView, bool> wanted)
    {
        stage.Settle();
        Begin();
        RefreshGround();
        stamps ??= new TileSet(gl, shaders.Stamp, ShaderSet.LeafStamp + 1, 128);
        stamps.Bind(TextureUnits.Stamps);

        models.BeginFrame();
        shots.Clear();
        for (var i = 0; i < stage.Cameras.Count; i++)
        {
            var camera = stage.Cameras[i];
            if (camera.Pixels is not { Width: > 0, Height: > 0 } || !wanted(camera)) continue;
            if (!shotOf.TryGetValue(camera, out var shot)) shotOf[camera] = shot = new CameraShot();
            shot.Take(camera, stage, models.Places, shadows!, Quality);
            shots.Add(shot);
        }
        if (shotOf.Count > shots.Count) ForgetShots();
        models.Places.Upload();
        Bind(TextureUnits.Shadows, shadows!.Texture);
    }

    private void DrawPictures(uint target)
    {
        for (var first = 0; first < shots.Count;)
        {
            var next = first + 1;
            while (next < shots.Count && shots[next].Camera.Over) next++;
            DrawPicture(first, next, target);
            first = next;
        }
        gl.BindVertexArray(0);
    }

    /// <summary>Others draw with the same context, so that nothing is as the last frame has left it.</summary>
    private void Begin()
    {
        shaders = ShadersFor(Quality);
        shadows ??= new SunShadows(gl, Quality);
        gl.Disable(EnableCap.ScissorTest);
        gl.Disable(EnableCap.StencilTest);
        gl.Disable(EnableCap.Blend);
        gl.ColorMask(true, true, true, true);
        gl.DepthMask(true);
        gl.FrontFace(FrontFaceDirection.CW);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
        for (var unit = 0u; unit < TextureUnits.Names.Length; unit++) gl.BindSampler(unit, 0);
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, frameValues);
    }

    /// <summary>By day nobody reckons with lamps.</summary>
    private ShaderSet ShadersFor(Quality quality)
    {
        var night = stage.Light.Lamps > 0;
        foreach (var set in shaderSets)
            if (set.Suits(quality, night)) return set;
        shaderSets.Add(new ShaderSet(gl, quality, night));
        return shaderSets[^1];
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
        var (camera, area, picture) = (shot.Camera, shot.Camera.Pixels, shot.Picture(gl));
        shaders = ShadersFor(shot.Quality);
        if (camera.Target is { } own)
        {
            own.Picture ??= RenderTarget.Colour(gl, own.Width, own.Height, InternalFormat.Rgba8);
            target = own.Picture.Buffer;
        }

        for (var i = first; i < end; i++)
        {
            Upload(shots[i].Values with { Time = (float)(world.Clock.Time % 3600), GroundArea = ground?.Area ?? default });
            gl.Enable(EnableCap.DepthTest);
            gl.Enable(EnableCap.CullFace);
            if (shots[i].HasShadows) shadows!.Draw(models, shaders);
            if (i == first) picture.Begin(shot.Background);
            else picture.Continue();
            DrawWorld(shots[i]);
            gl.Disable(EnableCap.DepthTest);
            gl.Disable(EnableCap.CullFace);
            gl.BindVertexArray(nothing);
            if (shots[i].Camera.Dim > 0) Dim(shots[i].Camera.Dim);
        }
        var (glow, cornerShade) = camera.Target is null ? (0.3f + 0.5f * shot.Values.Lamps, 0.42f) : (0, 0);
        picture.Finish(shaders, area, target, glow, cornerShade);
        DrawOutlines(first, end, picture, target, area);

        if (camera is not { Photographers: { } receive, Target.Picture: { } finished }) return;
        camera.Photographers = null;
        receive(finished.Read());
    }

    private void DrawWorld(CameraShot shot)
    {
        models.Draw(shot.Seen, shaders, ModelStep.Things);
        if (ground is not null && (shot.Camera.Layers & 1 << ground.Ground.Object.Layer) != 0) DrawGround(ground, shot);

        gl.Enable(EnableCap.Blend);
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.DepthMask(false);
        models.Draw(shot.Seen, shaders, ModelStep.FlatThings);
        gl.DepthMask(true);

        gl.ColorMask(false, false, false, false);
        models.Draw(shot.Seen, shaders, ModelStep.GhostShapes);
        gl.ColorMask(true, true, true, true);
        models.Draw(shot.Seen, shaders, ModelStep.Ghosts);

        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.DepthMask(false);
        particles.Draw(stage, shaders, shot.Camera);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
    }

    private void DrawGround(GroundDrawing ground, CameraShot shot)
    {
        var seen = shot.Camera.Frustum;
        ground.DrawLand(shaders, seen);

        gl.Enable(EnableCap.Blend);
        gl.DepthMask(false);
        gl.BlendFunc(BlendingFactor.Zero, BlendingFactor.SrcColor);
        shaders.Contact.Use();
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
        shaders.Dim.Use();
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
            models.Draw(shots[i].Seen, shaders, ModelStep.Outlined);
        }

        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.Viewport(area.X, area.Y, (uint)area.Width, (uint)area.Height);
        gl.BindVertexArray(nothing);
        gl.Enable(EnableCap.Blend);
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        Bind(TextureUnits.Picture, picture.Mask.Texture);
        shaders.Outline.Use();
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

    /// <summary>Lets go of the pictures of cameras that are gone.</summary>
    private void ForgetShots()
    {
        foreach (var (camera, shot) in shotOf)
        {
            if (camera.Running) continue;
            shot.Dispose();
            shotOf.Remove(camera);
        }
    }

    /// <summary>Lets go of all that depends on the quality.</summary>
    private void Forget()
    {
        foreach (var set in shaderSets) set.Dispose();
        shaderSets.Clear();
        shadows?.Dispose();
        foreach (var shot in shotOf.Values) shot.Dispose();
        shotOf.Clear();
        shadows = null;
    }
}
