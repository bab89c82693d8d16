using System.Drawing;
using Halvorn.Engine.Rendering.Drawing;
using Halvorn.Engine.Scene;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering;

/// <summary>Draws what the cameras of a world see: in the window, and in pictures of their own.</summary>
public sealed class SceneRenderer(GL gl, World world) : IDisposable
{
    private readonly RenderStage stage = world.System<RenderStage>();
    private readonly WorldDrawing drawing = new(gl, world.System<RenderStage>());
    private readonly Dictionary<CameraView, CameraShot> shotOf = [];
    private readonly List<CameraShot> shots = [];
    private readonly uint nothing = gl.GenVertexArray();
    private SunShadows? shadows;

    public Quality Quality
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Forget();
        }
    } = Quality.SuitedTo(gl.GetStringS(StringName.Renderer));

    /// <summary>The graphics driver with its version.</summary>
    public string Driver { get; } = $"{gl.GetStringS(StringName.Renderer)}, {gl.GetStringS(StringName.Version)}";

    /// <summary>What the last frame consisted of.</summary>
    public FrameCounts Counts => drawing.Models.Counts;

    /// <summary>Draws one frame into a window, or into another buffer of that size.</summary>
    /// <param name="atOnce">Otherwise cameras with a new picture of their own may begin in the next frame.</param>
    public void Draw(int width, int height, uint target = 0, bool atOnce = false)
    {
        (stage.Width, stage.Height) = (width, height);
        if (!stage.Covered) TakeShots(all: true);
        else
        {
            Begin();
            DrawPhotographs();
        }

        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.ClearColor(0, 0, 0, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        if (!stage.Covered) DrawPictures(target, atOnce);
    }

    /// <summary>Draws only what somebody waits for, while nobody sees the window.</summary>
    public void DrawPhotographs()
    {
        stage.LetGo();
        if (!stage.IsPhotographed) return;
        TakeShots(all: false);
        DrawPictures(0);
    }

    public void Dispose()
    {
        Forget();
        drawing.Dispose();
        gl.DeleteVertexArray(nothing);
    }

    /// <summary>Finds out what each camera sees, and sends it to the graphics card.</summary>
    /// <param name="all">Otherwise only cameras that somebody waits for, with those that draw over them.</param>
    private void TakeShots(bool all)
    {
        stage.Settle();
        // Another park has other things, in another light.
        if (drawing.Ground is { } known && known != stage.Ground) Forget();
        Begin();
        drawing.Refresh(Quality);
        shadows ??= new SunShadows(gl, Quality, world.Clock);

        shots.Clear();
        for (var i = 0; i < stage.Cameras.Count; i++)
        {
            var camera = stage.Cameras[i];
            if (camera.Over || !all && camera.Photographers is null) continue;
            Take(camera);
            for (var next = i + 1; next < stage.Cameras.Count; next++)
            {
                if (stage.Cameras[next].Target != camera.Target) continue;
                if (!stage.Cameras[next].Over) break;
                Take(stage.Cameras[next]);
            }
        }
        if (shotOf.Count > shots.Count) ForgetShots();
        drawing.Models.Places.Upload();
        shadows.Bind();
    }

    private void Take(CameraView camera)
    {
        if (camera.Pixels is not { Width: > 0, Height: > 0 }) return;
        if (!shotOf.TryGetValue(camera, out var shot)) shotOf[camera] = shot = new CameraShot();
        shot.Take(camera, stage, drawing.Models.Places, shadows!, Quality, (float)(world.Clock.Time % 3600));
        shots.Add(shot);
    }

    /// <summary>Others draw with the same context, so that nothing is as the last frame has left it.</summary>
    private void Begin()
    {
        gl.Disable(EnableCap.ScissorTest);
        gl.Disable(EnableCap.StencilTest);
        gl.Disable(EnableCap.Blend);
        gl.Disable(EnableCap.Dither);
        gl.ColorMask(true, true, true, true);
        gl.FrontFace(FrontFaceDirection.CW);
        gl.CullFace(TriangleFace.Back);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.DepthMask(true);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
        for (var unit = 0u; unit < TextureUnits.Names.Length; unit++) gl.BindSampler(unit, 0);
    }

    private void DrawPictures(uint target, bool atOnce = false)
    {
        for (var first = 0; first < shots.Count;)
        {
            var next = first + 1;
            while (next < shots.Count && shots[next].Camera.Over) next++;
            DrawPicture(first, next, target, atOnce);
            first = next;
        }
        // Drivers that draw with the processor keep memory for each step of a frame.
        // The largest one comes first, and always takes the same.
        if (!Quality.LiveShadows && shots.Find(static shot => shot.HasShadows) is { } main)
            shadows!.Draw(drawing, main, drawing.ShadersFor(main));
        gl.BindVertexArray(0);
    }

    /// <summary>Draws a camera, and those that draw over it, into one picture.</summary>
    private void DrawPicture(int first, int end, uint target, bool atOnce)
    {
        var shot = shots[first];
        var (camera, area, shaders) = (shot.Camera, shot.Camera.Pixels, drawing.ShadersFor(shot));
        // Where the processor draws, room for a picture takes as long as the picture: one in this frame, the other in the next.
        if (!shot.MakeRoom(gl, out var picture) && camera.Target is not null && !atOnce) return;
        if (camera.Target is { } own)
        {
            own.Picture ??= RenderTarget.Colour(gl, own.Width, own.Height, InternalFormat.Rgba8);
            target = own.Picture.Buffer;
        }

        for (var i = first; i < end; i++)
        {
            if (shots[i].HasShadows && Quality.LiveShadows) shadows!.Draw(drawing, shots[i], shaders);
            drawing.Look(shots[i].Values);
            if (i == first) picture.Begin(shot.Background);
            else picture.Continue();
            drawing.Draw(shots[i], shaders);
            if (shots[i].Camera.Dim > 0) Dim(shots[i].Camera.Dim, shaders);
        }
        gl.BindVertexArray(nothing);
        var (glow, cornerShade) = camera.Target is null ? (0.3f + 0.5f * shot.Values.Lamps, 0.42f) : (0, 0);
        picture.Finish(shaders, area, target, glow, cornerShade);
        DrawOutlines(first, end, picture, shaders, target, area);

        if (camera is not { Photographers: { } receive, Target.Picture: { } finished }) return;
        camera.Photographers = null;
        receive(finished.Read());
    }

    private void Dim(float share, ShaderSet shaders)
    {
        gl.BindVertexArray(nothing);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.Zero, BlendingFactor.SrcAlpha);
        shaders.Dim.Use();
        shaders.Dim.Set("left", 1 - share);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        gl.Disable(EnableCap.Blend);
    }

    /// <summary>Draws a line around the things that are to have one, in front of all others.</summary>
    private void DrawOutlines(int first, int end, CameraPicture picture, ShaderSet shaders, uint target, Rectangle area)
    {
        var any = false;
        for (var i = first; i < end; i++) any |= shots[i].Seen.Outlined;
        if (!any) return;

        picture.Mask.Draw();
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        for (var i = first; i < end; i++)
        {
            drawing.Look(shots[i].Values);
            drawing.Models.Draw(shots[i].Seen, shaders, ModelStep.Outlined);
        }

        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.Viewport(area.X, area.Y, (uint)area.Width, (uint)area.Height);
        gl.BindVertexArray(nothing);
        gl.Enable(EnableCap.Blend);
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        picture.Mask.Bind(TextureUnits.Picture);
        shaders.Outline.Use();
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        gl.Disable(EnableCap.Blend);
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

    /// <summary>Lets go of all that depends on the quality, or on the park.</summary>
    private void Forget()
    {
        drawing.Forget();
        shadows?.Dispose();
        shadows = null;
        foreach (var shot in shotOf.Values) shot.Dispose();
        shotOf.Clear();
    }
}
